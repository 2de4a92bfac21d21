import type { DynamicNpc } from '../src/data/people/person'
import type { EquipSlot, MapId } from '../src/data/words'
import type { Namespace } from '../src/namespace'
import type { PlayerRecord } from '../src/rules/records'
import { holdTime } from './held-time'

/**
 * Plays the story inside the running page as somebody would who leaves walking and fighting to the autopilot. It knows
 * the game only by its public objects, so that it can play the built one too.
 */

/** One link of the story, once it is handed in. */
interface Link {
  name: string
  /** The hero's level by then. */
  lv: number
  battles: number
  defeats: number
  /** Of the player's life, with battles at triple speed. */
  minutes: number
}

const { YT } = window as unknown as { YT: Required<Namespace> }
const { DATA, E, fx, Game, Map: Maps, UI, World } = YT

/** Milliseconds from one frame to the next, and frames from one decision to the next. */
const FRAME = 100
const FRAMES = 5

/** Levels that the hero gains before he comes back to a guardian who has defeated him. */
const PATIENCE = 2

/** Silver that isn't spent on equipment: the story sends the hero shopping. */
const RESERVE = 1500

const time = holdTime(window)
const told = new Set<string>()
let since = { battles: 0, defeats: 0, minutes: 0 }

/** The level at which the hero next fights each guardian, and the one that he trains for. */
const readyAt: { [boss: string]: number } = {}
let goal = 0

/** Begins with a new hero whose luck is always the same. Nothing is drawn. */
export function begin(sect: string): void {
  Math.random = YT.seeded(1)
  const blank = fx.text(0, 0, '')
  fx.text = fx.banner = () => blank
  Game.perf.visible = false
  World.draw = () => {}
  World.takeSnap = () => null
  YT.Battle.prototype.draw = () => {}
  Maps.preBakeChunks = () => {}
  Maps.miniDrawLocal = () => {}
  YT.on('battle:end', ({ result }) => {
    since.battles++
    if (result === 'lose') since.defeats++
  })
  Game.startNew({ name: '岚汐', sect, gender: 'f' })
  UI.battleSpeed = 3
}

/** Plays for so many milliseconds, or until a link of the story is handed in. */
export function play(ms: number): { link?: Link; minutes: number } {
  for (const end = performance.now() + ms; performance.now() < end; ) {
    for (let i = 0; i < FRAMES; i++) {
      time.frame(FRAME)
      time.wait(FRAME)
    }
    since.minutes += (FRAMES * FRAME) / 60_000
    const { player } = Game
    const done = DATA.QUESTS.find(({ id, main }) => main && !told.has(id) && player?.quests[id]?.state === 'done')
    if (player && done) {
      told.add(done.id)
      const link = { name: done.name, lv: player.lv, ...since }
      since = { battles: 0, defeats: 0, minutes: 0 }
      spend(player)
      return { link, minutes: link.minutes }
    }
    if (player) decide(player)
  }
  return { minutes: since.minutes }
}

/** What a player would do next, if anything. */
function decide(player: PlayerRecord): void {
  if (!World.autoQuest && !UI.autoFight) UI.setAutoFight(true)
  if (Game.state !== 'world' || World.pending || World.fade > 0) return
  if (isWeak(player)) ['jc3', 'jc2', 'jc1', 'baozi'].find((medicine) => E.useMedicine(player, medicine).ok)
  const yes = document.querySelector<HTMLElement>('.confirm-overlay .primary')
  if (yes) yes.click()
  else if (UI.isPanelOpen()) answer(player)
  else if (!World.autoQuest) goOn(player)
}

/** A talk goes on at a tap, or to the healer's service. A guardian is fought by whoever feels ready. */
function answer(player: PlayerRecord): void {
  const panel = document.getElementById('modal')
  const button = (style: string) => panel?.querySelector<HTMLElement>(`.btn.${style}`)
  const boss = World.map?.def.boss?.id ?? ''
  if (panel?.classList.contains('boss-confirm')) {
    goal = readyAt[boss] ?? 0
    if (player.lv >= goal) readyAt[boss] = player.lv + PATIENCE
    button(player.lv >= goal ? 'primary' : 'danger')?.click()
  } else if (World.autoQuest?.dialogNpc) {
    // The autopilot reads by itself.
  } else if (panel?.classList.contains('dlg-sheet')) {
    ;(button('primary') ?? panel).click()
  } else {
    UI.closePanel()
  }
}

/** Between two runs of the autopilot: what is missing is earned. */
function goOn(player: PlayerRecord): void {
  spend(player)
  if (isWeak(player)) rest()
  else if (player.lv >= goal && priceOfNext(player) <= player.money) World.startAutoQuest()
  else train(player)
}

/** Makes the best of what the hero has earned. */
function spend(player: PlayerRecord): void {
  E.autoAllocate(player)
  for (const { id } of DATA.SLOTS) buyBetter(player, id)
  E.equipBestAll(player)
  for (const id of ['p_rope', 'jc3', 'jc2', 'jc1']) stock(player, id)
  for (const id of DATA.HERO_PASSIVES) {
    if (canSpare(player, E.heroPassiveCost(player.skills[id] ?? 1))) E.upHeroPassive(player, id)
  }
  for (const skill of E.playerSkills(player)) {
    const lv = E.skillLv(player, skill)
    if (E.gainsByLevel(skill, lv) && canSpare(player, E.skillUpCost(lv))) E.upSectSkill(player, skill.id)
  }
}

/** Whether a price is a small expense. */
function canSpare({ money }: PlayerRecord, price: number): boolean {
  return price <= (money - RESERVE) / 3
}

function isWeak(player: PlayerRecord): boolean {
  return player.hp < E.derived(player).maxHp / 2
}

/** Whatever the merchants sell on the maps that the hero knows. */
function onSale({ visited }: PlayerRecord): { id: string; shop: string }[] {
  return DATA.NPCS.flatMap(({ map, shop }) => {
    return shop && visited[map] ? (DATA.SHOPS[shop]?.items ?? []).map((id) => ({ id, shop })) : []
  })
}

function buyBetter(player: PlayerRecord, slot: EquipSlot): void {
  const worn = player.equip[slot]
  const score = (id: string) => E.equipScoreInst({ id, n: 1 })
  const [best] = onSale(player)
    .filter(({ id }) => {
      const piece = DATA.EQUIPS[id]
      return piece?.slot === slot && piece.price <= player.money - RESERVE && E.canEquip(player, id)
    })
    .sort((a, b) => score(b.id) - score(a.id))
  if (best && score(best.id) > (worn ? E.equipScore(worn, player) : 0)) E.buy(player, best.shop, best)
}

/** Keeps five of a tool or a medicine. */
function stock(player: PlayerRecord, id: string): void {
  const offer = onSale(player).find((one) => one.id === id)
  const missing = 5 - E.bagCount(player, id)
  if (offer && canSpare(player, missing * (DATA.ITEMS[id]?.price ?? 0))) E.buy(player, offer.shop, offer, missing)
}

/** What the goods cost for which the story sends the hero to a shop. */
function priceOfNext(player: PlayerRecord): number {
  const quest = E.currentMainQuest(player)
  const id = quest?.target.item ?? ''
  if (quest?.type !== 'collect' || World.collectRoute(quest, id)?.type !== 'shop') return 0
  return (quest.need - E.bagCount(player, id)) * (DATA.ITEMS[id]?.price ?? 0)
}

/** Goes to the nearest healer. */
function rest(): void {
  const healers = DATA.NPCS.filter(({ role }) => role === 'heal' || role === 'inn')
  const [nearest] = healers.sort((a, b) => distance(a.map) - distance(b.map))
  if (nearest && reaches(nearest.map)) visit(nearest)
}

function distance(map: MapId): number {
  let portals = 0
  for (let at = World.map?.id as MapId; at !== map; portals++) at = World.portalStep(at, map)?.to ?? map
  return portals
}

function reaches(map: MapId): boolean {
  if (World.map?.id !== map) World.autoTravelTo(map)
  return World.map?.id === map
}

function visit(npc: DynamicNpc): void {
  if (World.npcsNear.some(({ id }) => id === npc.id)) YT.emit('npc:talk', npc)
  else World.target = { x: (npc.x + 0.5) * YT.TILE, y: (npc.y + 0.5) * YT.TILE, npc }
}

/** Does an errand for somebody, or hunts where the monsters are no stronger than the hero. */
function train({ lv, quests, visited }: PlayerRecord): void {
  const isFit = (map: MapId) => (DATA.LADDER[map]?.mons?.[0] ?? 0) < lv
  const errand = DATA.QUESTS.find(({ id, main, type, map, giver }) => {
    const isKnown = visited[DATA.npc(giver)?.map ?? '']
    // There is no room for more pets than the story asks for.
    return !main && type !== 'capture' && quests[id]?.state !== 'done' && isKnown && isFit(map)
  })
  const hunting = Maps.ids().findLast((id) => DATA.LADDER[id]?.mons && isFit(id)) ?? 'donghai'
  if (errand) World.startAutoQuest(errand)
  else if (reaches(hunting)) World.target ??= World.randomWanderTarget()
}
