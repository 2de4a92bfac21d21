import { clamp, emit } from '../core'
import { YT } from '../namespace'
import { E } from '../rules'
import type { Battle } from './battle'
import { closeCommands } from './ordering'
import type { BattleResult } from './result'
import { reward } from './spoils'
import { sfx } from './staging/sound'
import { takeToll } from './toll'

/** Writes health and mana back into the records. */
export function syncToPlayer({ allies, player }: Battle): void {
  for (const { petUid, alive, hp, mp } of allies) {
    const record = petUid ? E.findPet(player, petUid) : player
    if (!record) continue
    // Who has taken off a piece of equipment meanwhile has less room than he came with.
    const { maxHp, maxMp } = E.derived(record)
    // A pet that came into the fight without health has 1 as a fighter, and must not keep it.
    Object.assign(record, { hp: alive ? clamp(hp, 0, maxHp) : 0, mp: Math.min(mp, maxMp) })
  }
}

/** Ends the battle, once. */
export function finish(battle: Battle, outcome: BattleResult['result']): void {
  if (battle.ended) return
  battle.ended = true
  battle.phase = 'result'
  battle.timer = 0
  closeCommands(battle)
  battle.syncToPlayer()

  const { newPets, towerFloor = 0 } = battle
  const feelings = comfortPets(battle, outcome)
  // biome-ignore format: a table
  const result: BattleResult = {
    result: outcome, towerFloor, exp: 0, money: 0, items: [], petExp: 0, levels: [], petLevels: [],
    newPets: [...newPets],
    captureNames: newPets.map(({ name }) => name),
  }
  if (feelings.length) {
    result.loyaltyMsgs = feelings
    tellLater(battle, feelings)
  }
  if (outcome === 'win') reward(battle, result)
  if (outcome === 'lose') {
    takeToll(battle, result)
    sfx('lose')
  }
  battle.result = result
  emit('battle:end', result)
  battle.onEnd?.(result)
}

/** The team remembers how it went, and is well again. Returns what pets say whose feelings have changed. */
function comfortPets({ player, cameFallen }: Battle, outcome: BattleResult['result']): string[] {
  return E.team(player).flatMap((pet) => {
    const before = E.loyaltyState(pet).cls
    // An earlier fight has felled those who came without health, not this one.
    const hasFallen = pet.hp <= 0 && !cameFallen.includes(pet)
    const loyalty = E.loyaltyAfterBattle(pet, outcome, hasFallen)
    const after = E.loyaltyState(pet).cls
    const { maxHp, maxMp } = E.derived(pet)
    Object.assign(pet, { hp: maxHp, mp: maxMp })
    if (after === before || after === 'mid') return []
    return after === 'low'
      ? `${pet.name} 对你很不满意（忠诚 ${loyalty}，会经常罢工）`
      : `${pet.name} 与你亲昵如初（忠诚 ${loyalty}）`
  })
}

/** Once the last blow has been seen, unless another hero is being played by then. */
function tellLater({ game, player }: Battle, messages: string[]): void {
  setTimeout(() => {
    if (game.player === player) for (const message of messages) YT.UI?.toast(message)
  }, 600)
}
