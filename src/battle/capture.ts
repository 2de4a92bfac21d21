import { clamp, emit, fx } from '../core'
import { DATA } from '../data'
import type { CaptureTool, ItemDefinition } from '../data/items/item'
import type { MonsterDefinition } from '../data/monsters/monster'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import { World } from '../world'
import type { Battle } from './battle'
import type { Fighter } from './fighter'
import { health } from './health'
import { sfx } from './staging/sound'
import { BAL } from './tuning'

/** Whether a throw is possible, and how it will end. */
export type CaptureCheck =
  { invalid: true; success: false; msg: string } | { invalid: false; success: boolean; rate: number; itemId: string }

/** A throw that is possible. */
interface Throw {
  player: PlayerRecord
  target: Fighter
  species: MonsterDefinition
  tool: ItemDefinition
  /** What the tool is good for. */
  power: CaptureTool
}

/** What is said when an action comes too late for its target. */
export const FALLEN = '目标已倒下'

/** The species of a fighter that could become a pet. */
export function tameable({ ref, boss }: Fighter): MonsterDefinition | null {
  const species = ref.kind === 'monster' && !boss ? DATA.monster(ref.mid) : null
  return species?.capture ? species : null
}

/** Whether the hero could catch this one now. */
export function canCatch(battle: Battle, target: Fighter): boolean {
  return typeof prepare(battle, target) !== 'string'
}

/** The throw, or why there is none. Without an id it takes the cheapest tool. */
function prepare({ player }: Battle, target?: Fighter | null, itemId?: string): Throw | string {
  if (!target?.alive) return FALLEN
  const species = tameable(target)
  if (!species) return `${target.name} 无法被收服！`
  if (player.pets.length >= E.PET_ROOM) return '灵宠栏已满！'
  const tool = DATA.ITEMS[itemId ?? E.pickCaptureItem(player) ?? '']
  if (!tool?.capture || !E.bagCount(player, tool.id)) return '没有捕捉道具！杂货铺有捕兽索出售。'
  return { player, target, species, tool, power: tool.capture }
}

/** Settles a throw before it happens. */
export function computeCapture(battle: Battle, actor: Fighter, target?: Fighter | null, itemId?: string): CaptureCheck {
  const plan = prepare(battle, target, itemId)
  if (typeof plan === 'string') return { invalid: true, success: false, msg: plan }
  const rate = chanceOf(plan, actor)
  return { invalid: false, success: Math.random() < rate, rate, itemId: plan.tool.id }
}

function chanceOf({ target, species, power }: Throw, actor: Fighter): number {
  const { lv } = target
  let rate = (1 - health(target) * BAL.capHp) * (1 - (lv - 1) * BAL.capLv)
  rate *= 1 + (actor.lv - lv) * BAL.capLvDiff
  if (species.rare) rate *= power.rareFix ?? 0.65
  rate *= power.mul
  if (power.night && World.isNight()) rate *= power.night
  return clamp(rate, BAL.capMin, BAL.capMax)
}

/** Ends a throw, as it was settled when it is told so. Whatever comes of it, the tool is gone. */
export function doCapture(
  battle: Battle,
  actor: Fighter,
  target?: Fighter | null,
  forced?: boolean,
  itemId?: string,
): void {
  if (!actor?.alive) return
  const plan = prepare(battle, target, itemId)
  if (plan === FALLEN) {
    battle.say(plan)
  } else if (typeof plan === 'string') {
    sfx('captureFail')
    battle.say(plan, 1.2)
  } else {
    // Before the tool leaves the bag: it may be the last one.
    const succeeds = forced ?? battle.computeCapture(actor, target, itemId).success
    E.bagRemove(plan.player, plan.tool.id)
    if (succeeds) tame(battle, plan)
    else breakFree(battle, plan)
  }
}

function tame(battle: Battle, { player, target, species }: Throw): void {
  sfx('capture')
  const pet = E.addPet(player, E.newPet(species.id, target.lv, player))
  battle.newPets.push(pet)
  Object.assign(target, { alive: false, hp: 0, captured: true })
  fx.burst(target.bx, target.by - 30, '#FFE08A', 18, 150, 0.9, 5)
  battle.say(`成功收服 ${pet.name}！`, 1.6)
  battle.pushLog(`★ 收服了 ${pet.name}（Lv${pet.lv}）`)
  emit('capture', pet)
}

function breakFree(battle: Battle, { target, tool }: Throw): void {
  sfx('captureFail')
  battle.say(`${tool.name}裂开了，${target.name} 挣脱了！`, 1)
  fx.burst(target.bx, target.by - 30, '#C8C0B0', 10, 90, 0.5, 3)
}
