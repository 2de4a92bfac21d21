/*
 * Settles a won battle into one shared result that each step fills further. Experience and money
 * are summed over the felled monsters, raised for a boss, and experience once more by night. Only
 * then do the hero and his pets learn, because their shares are taken from the final sum. Loot
 * goes into the bag as it is rolled.
 */
import { chance, emit, round } from '../core'
import { DATA } from '../data'
import { E } from '../rules'
import type { MonsterRef } from '../rules/units'
import { World } from '../world'
import type { Battle } from './battle'
import type { BattleResult } from './result'
import { sfx } from './staging/sound'

type Item = BattleResult['items'][number]

const BOSS_BONUS = 1.4

/** What each pet gets of the hero's experience. */
const PET_SHARE = 0.6

/** What a victory brings. Those who were caught bring nothing. */
export function reward(battle: Battle, result: BattleResult): void {
  const { player, isBoss } = battle
  const felled = battle.enemies.flatMap(({ ref, captured }) => (ref.kind === 'monster' && !captured ? ref : []))
  // The pets may have won it alone.
  player.hp = Math.max(1, player.hp)

  // Drops are rolled for each monster on its own, so the boss bonus below touches only experience
  // and money.
  for (const ref of felled) {
    result.exp += ref.exp || 0
    result.money += ref.money || 0
    result.items.push(...loot(battle, ref))
  }
  if (isBoss) {
    result.exp = round(result.exp * BOSS_BONUS)
    result.money = round(result.money * BOSS_BONUS)
  }
  // Multiplies what the boss bonus left: 100 becomes 140, and a night factor of 1.2 makes it 168,
  // of which 28 are noted as nightExp.
  addNightExp(result)
  player.money += result.money
  const piece = E.rollEquipDrop(player, { boss: isBoss })
  if (piece && E.bagAddInst(player, piece)) result.items.push(gained(piece.id, piece.q))

  for (const { mid } of felled) {
    player.kills[mid] = (player.kills[mid] ?? 0) + 1
    emit('kill', mid)
  }
  teachHero(battle, result)
  teachPets(battle, result)
  if (result.items.length) sfx('get')
  sfx('win')
}

function loot({ player }: Battle, { drops }: MonsterRef): Item[] {
  // An item is listed only if the bag took it, so the result shows nothing that the player didn't
  // get.
  return drops.flatMap(({ id, rate }) => (chance(rate) && E.bagAdd(player, id) ? gained(id) : []))
}

function gained(id: string, quality?: number): Item {
  const goods = DATA.ITEMS[id] ?? DATA.EQUIPS[id]
  const q = quality ?? goods?.q ?? 0
  return { id, name: `${goods?.name ?? id}${DATA.qSuffix({ q })}`, q, n: 1 }
}

function addNightExp(result: BattleResult): void {
  const { exp: factor } = World.stageMods()
  if (factor <= 1) return
  const more = round(result.exp * factor)
  result.nightExp = more - result.exp
  result.exp = more
}

function teachHero(battle: Battle, { exp, levels }: BattleResult): void {
  const { player } = battle
  if (E.gainExp(player, exp) > 0) levels.push({ name: player.name, lv: player.lv })
  else if (exp > 0 && player.lv >= E.LV_CAP) battle.pushLog(`已达到等级上限 Lv${E.LV_CAP}，经验不再累积`)
}

/** Every pet that stands in the fight at its end learns, and gets back a fifth of its health. */
function teachPets(battle: Battle, result: BattleResult): void {
  const petExp = round(result.exp * PET_SHARE)
  for (const { petUid } of battle.allies) {
    const pet = petUid ? E.findPet(battle.player, petUid) : null
    if (!pet) continue
    // Stays unset when no pet took part.
    result.petExp = petExp
    if (E.petGainExp(pet, petExp) > 0) result.petLevels.push({ name: pet.name, lv: pet.lv })
    else if (petExp > 0 && pet.lv >= E.LV_CAP) {
      battle.pushLog(`${pet.name} 已达 Lv${E.LV_CAP}（灵宠同样受上限约束）`)
    }
    const { maxHp } = E.derived(pet)
    // Fallen pets are not left out: one with 0 of 250 health ends with 50.
    pet.hp = Math.min(maxHp, pet.hp + round(0.2 * maxHp))
  }
}
