import { Daily, Fest, Tower } from '../activities'
import type { FestivalState } from '../activities/festivals/festival'
import { clamp, round } from '../core'
import { DATA } from '../data'
import { Maps } from '../map'
import { E } from '../rules'
import type { Affix, BagEntry, EquipInstance, PetRecord, PlayerRecord, TreasureSpot } from '../rules/records'

type Kind = 'number' | 'string' | 'boolean' | 'list' | 'record'

/** The fields that a hero gets only in the course of the game. */
// biome-ignore format: a table
const LATER: { [field in Later<PlayerRecord>]: Kind } = {
  enh: 'record', rerollSeq: 'number', dropSeq: 'number', petSeq: 'number',
  petDex: 'record', petDexClaimed: 'record', petTouch: 'record',
  captures: 'record', npcMet: 'record', digCount: 'number', blackBuy: 'number',
  px: 'number', py: 'number', treasureHunt: 'record', tower: 'record', bounty: 'record',
  sectRep: 'number', sectTasks: 'record', sectDayDone: 'string',
  ghost: 'record', ghostDay: 'string', ghostCount: 'number',
}
type Later<R> = { [field in keyof R]-?: undefined extends R[field] ? field : never }[keyof R]

/** What makes a piece of equipment more than its template. */
const OWN: { [field in Exclude<keyof EquipInstance, 'uid' | 'id' | 'legacy'>]: Kind } = {
  q: 'number',
  enh: 'number',
  aff: 'list',
  sock: 'number',
  gems: 'list',
  lock: 'list',
}

/** Makes the record of an old or damaged game playable. What is sound in it stays as it is. */
export function mend(player: PlayerRecord): void {
  settle(player, 'lv', 1, E.LV_CAP)
  settle(player, 'points', 0)
  settle(player, 'blackBuy', 0)
  // Whatever is missing is as a new hero has it.
  const whole = E.newPlayer('', player.sect)
  fillGaps(player, whole)
  fillGaps(player.base, whole.base)
  settle(player.login, 'day', 0, 7)
  fillGaps(player.login, whole.login)
  dropStrangers(player, LATER)

  player.bag = player.bag.filter((entry) => typeof entry?.id === 'string')
  for (const entry of player.bag) mendEntry(entry)
  for (const worn of Object.values(player.equip)) if (worn && typeof worn === 'object') mendPiece(worn)
  numberPieces(player)
  E.completePieces(player)

  player.pets = player.pets.filter(isRecord)
  for (const pet of player.pets) mendPet(pet)
  E.reassignPetUids(player)
  for (const counts of [player.skills, player.kills, player.captures]) keepSound(counts, isNumber)
  keepSound(player.ach, (state) => ['ready', 'claimed', true].includes(state))
  mendQuests(player.quests)
  if (player.tower) {
    settle(player.tower, 'cur', 1)
    fillGaps(player.tower, Tower.newState())
    // A tester's jump ends with the page.
    delete player.tower._jump
  }
  E.ensureSkills(player)

  keepSound(player.fest, isRecord)
  for (const state of Object.values(player.fest)) mendFestival(state)

  if (!Maps.def(player.map)) player.map = 'jianye'
  Daily.mendDaily(player)
  if (player.treasureHunt && !isSpot(player.treasureHunt)) player.treasureHunt = null
  // What lasts a day is begun anew.
  if (kind(player.petTouch?.uids) !== 'list') delete player.petTouch
}

function mendEntry(entry: BagEntry): void {
  // Whoever had half a thing, or endlessly many, could sell it for ever.
  const n = Math.floor(Number(entry.n))
  const isSingle = DATA.EQUIPS[entry.id] || DATA.ITEMS[entry.id]?.kind === 'tmap'
  entry.n = isSingle || !Number.isSafeInteger(n) ? 1 : Math.max(1, n)
  mendPiece(entry)
  if (entry.spot && !isSpot(entry.spot)) entry.spot = E.rollTreasureSpot()
}

/** What a piece lacks is filled in when it is looked at. */
function mendPiece(piece: Partial<EquipInstance>): void {
  settle(piece, 'sock', 0, 3)
  dropStrangers(piece, OWN)
  const { aff, lock, gems } = piece
  // Each lock stays with its line.
  if (lock) piece.lock = lock.filter((_, i) => isLine(aff?.[i]))
  if (aff) piece.aff = aff.filter(isLine)
  if (gems) piece.gems = gems.filter((gem) => typeof gem?.id === 'string')
}

/** Whether a line says what it adds, and how much. */
function isLine(line: Affix | undefined): boolean {
  return typeof line?.k === 'string' && isNumber(line.v)
}

/** A quest that nobody could go on with is offered again. */
function mendQuests(quests: PlayerRecord['quests']): void {
  keepSound(quests, (quest) => ['active', 'done'].includes(quest?.state))
  for (const quest of Object.values(quests)) {
    if (isNumber(quest.prog) && quest.prog >= 0) continue
    quest.prog = 0
    // Whoever has been asked already wouldn't count once more.
    delete quest.talked
  }
}

/**
 * Gives each piece with fields of its own a number that no other one has. Without a number it would be put on as its plain
 * template; with that of another piece, either could be sold in place of the other.
 */
function numberPieces(player: PlayerRecord): void {
  const held: unknown[] = [...Object.values(player.equip), ...player.bag]
  const pieces = held.filter(hasOwnFields)
  for (const { uid } of pieces) player.eqSeq = Math.max(player.eqSeq, Number(/^e(\d{1,9})$/.exec(`${uid}`)?.[1] ?? 0))
  const taken = new Set<string>()
  for (const piece of pieces) {
    if (typeof piece.uid !== 'string' || !piece.uid || taken.has(piece.uid)) piece.uid = `e${++player.eqSeq}`
    taken.add(piece.uid)
  }
}

function hasOwnFields(piece: unknown): piece is Partial<EquipInstance> {
  return isRecord(piece) && ('uid' in piece || 'aff' in piece)
}

/** A pet of an old game grows as its species does, is devoted, and was taught nothing. */
function mendPet(pet: PetRecord): void {
  settle(pet, 'lv', 1, E.LV_CAP)
  const lv = kind(pet.lv) === 'number' ? pet.lv : undefined
  const { skills } = DATA.monster(pet.mid)
  const whole = { ...E.newPet(pet.mid, lv), uid: 'lost', skills: [...skills], growthMul: 1, loyalty: 100 }
  fillGaps(pet, whole)
  pet.uid ||= whole.uid
  fillGaps(pet.base, whole.base)
  fillGaps(pet.growth, whole.growth)
  pet.skills = pet.skills.filter((skill) => typeof skill === 'string')
}

/** What can't be read of a festival begins anew; the rest is neither paid nor sold once more. */
function mendFestival(state: FestivalState): void {
  fillGaps(state, Fest.newState())
  dropStrangers(state, { bonus: 'boolean' })
  for (const counts of [state.bought, state.todayBuy]) {
    for (const id of Object.keys(counts)) settle(counts, id, 0)
    keepSound(counts, isNumber)
  }
  keepSound(state.quests, isRecord)
  for (const task of Object.values(state.quests)) fillGaps(task, { prog: 0, claimed: false })
}

function isSpot({ map, x, y }: TreasureSpot): boolean {
  return Maps.def(map) !== undefined && Number.isFinite(x) && Number.isFinite(y)
}

/** Takes a number that can't be to the nearest whole one that can. All other numbers may have fractions. */
function settle<F extends string>(record: { [field in F]?: number }, field: F, least: number, most = Infinity): void {
  const value = record[field]
  if (typeof value === 'number') record[field] = round(clamp(value, least, most))
}

/** Gives a record the fields that it lacks, or that hold something of another kind. */
function fillGaps<R extends object>(record: R, whole: R): void {
  for (const name of Object.keys(whole) as (keyof R)[]) {
    if (kind(record[name]) !== kind(whole[name])) record[name] = whole[name]
  }
}

/** Takes out what is of another kind than its field. Whoever reads these fields knows that they may be missing. */
function dropStrangers<R extends object>(record: R, kinds: { [field in keyof R]?: Kind }): void {
  for (const name of Object.keys(kinds) as (keyof R)[]) {
    if (record[name] !== null && kind(record[name]) !== kinds[name]) delete record[name]
  }
}

/** Takes out the entries that nobody could have written. */
function keepSound<V>(entries: { [id: string]: V } | null | undefined, isSound: (value: V) => boolean): void {
  for (const [id, value] of Object.entries(entries ?? {})) if (!isSound(value)) delete entries?.[id]
}

const isRecord = (value: unknown): value is object => kind(value) === 'record'
const isNumber = (value: unknown): value is number => kind(value) === 'number'

function kind(value: unknown): string {
  if (value === null) return 'none'
  if (Array.isArray(value)) return 'list'
  // No figure of the game comes near, and what is reckoned with such a one becomes infinite.
  if (typeof value === 'number' && Math.abs(value) > Number.MAX_SAFE_INTEGER) return 'endless'
  return typeof value === 'object' ? 'record' : typeof value
}
