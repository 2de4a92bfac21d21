import type { Battle } from '../../battle/battle'
import type { BattleCommand, TargetingState } from '../../battle/commands'
import type { Fighter } from '../../battle/fighter'
import { health } from '../../battle/health'
import { DATA } from '../../data'
import type { SkillDefinition } from '../../data/skills/skill'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { UI } from '../ui'

/** Shares of health: below the first he drinks, and from the second on a wanted pet is worth a throw. */
const THIRSTY = 0.4
const WEAK = 0.45

/** What a lucky blow takes, compared with what is expected of it. */
const LUCKY = 1.15

/** Answers the question for a target. */
export function chooseTarget(battle: Battle, { side }: TargetingState): void {
  const fallen = battle.allies.find(({ alive }) => !alive)
  if (side === 'enemy') battle.pickTargetUnit(battle.firstAlive(battle.enemies))
  else if (side === 'ally') battle.pickTargetUnit(battle.playerUnit)
  else if (fallen) battle.pickTargetUnit(fallen)
  // Nobody needs to be revived.
  else battle.cancelTarget()
}

/** What the battle's own judgement advises, unless a quest or the hero's health asks for something else. */
export function chooseCommand(battle: Battle, player: PlayerRecord): BattleCommand {
  const { playerUnit } = battle
  const wanted = wantedPet(battle, player)
  battle._capFocus = wanted
  const tool = E.pickCaptureItem(player)
  const couldKillIt = (blow: SkillDefinition) =>
    wanted !== null && LUCKY * blow.hits * battle.estimateDamage(playerUnit, wanted, blow) >= wanted.hp
  if (wanted && tool && (health(wanted) <= WEAK || couldKillIt(DATA.ATTACK)))
    return { type: 'capture', itemId: tool, targetUnit: wanted }

  const advice = battle.chooseAIAction(playerUnit)
  const skill = advice.type === 'skill' ? DATA.SKILLS[advice.skillId ?? ''] : undefined
  if (skill && DATA.kindOf(skill).purpose === 'heal') {
    const isForOne = skill.target === 'ally' || skill.target === 'lowestAlly'
    if (advice.targetUnit || !isForOne) return advice
    return { ...advice, targetUnit: battle.lowestHp(battle.allies) ?? playerUnit }
  }
  const potion = health(playerUnit) < THIRSTY && strongestPotion(player)
  if (potion) return { type: 'item', itemId: potion, targetUnit: playerUnit }

  const isTooHard = wanted && tool && skill && DATA.kindOf(skill).purpose === 'wound' && couldKillIt(skill)
  if (isTooHard) return { type: 'attack', targetUnit: wanted }
  const isBlow = advice.type === 'attack' || skill?.target === 'enemy'
  return wanted && isBlow && advice.targetUnit?.side === 'enemy' ? { ...advice, targetUnit: wanted } : advice
}

/** The weakest enemy that the autopilot's quest wants as a pet, while there is need and room for one. */
function wantedPet(battle: Battle, { quests, pets }: PlayerRecord): Fighter | null {
  const quest = World.autoQuest?.q
  const state = quest && quests[quest.id]
  // On the way to its giver, a pet would not count yet.
  if (quest?.type !== 'capture' || !quest.target.monster || !state) return null
  const { monster } = quest.target
  const found = battle.lowestHp(battle.enemies.filter(({ ref }) => ref.kind === 'monster' && ref.mid === monster))
  if (!found) return null

  battle._capQid = quest.id
  battle._capFull = pets.length >= E.PET_ROOM
  if ((state.prog ?? 0) >= quest.need) return null
  if (!battle._capFull) return found
  if (!battle._capFullWarned) UI.toast(`灵宠栏已满（${pets.length}/${E.PET_ROOM}），无法收服——请在灵宠面板放生后再试`)
  battle._capFullWarned = true
  return null
}

/** What restores most health, of the things that can be used in battle. */
function strongestPotion({ bag }: PlayerRecord): string | null {
  const heals = (id: string) => (DATA.ITEMS[id]?.battle && DATA.ITEMS[id].use?.hp) || 0
  const [best] = bag.toSorted((a, b) => heals(b.id) - heals(a.id))
  return best && heals(best.id) > 0 ? best.id : null
}
