import { emit, fx } from '../core'
import { E } from '../rules'
import type { Battle } from './battle'
import { type Fighter, fighter } from './fighter'
import { placeAlly } from './setup'
import { sfx } from './staging/sound'

/** The places beside the hero. */
const PET_SLOTS = [0, 2]

/** Where another pet would fight: in place of the first that has fallen, or where nobody stands. */
function placeForPet({ allies }: Battle): { fallen?: Fighter; slot?: number } {
  const pets = allies.filter(({ petUid }) => petUid)
  const fallen = pets.find(({ alive }) => !alive)
  return { fallen, slot: fallen?.slot ?? PET_SLOTS.find((free) => pets.every(({ slot }) => slot !== free)) }
}

export function hasRoomForPet(battle: Battle): boolean {
  return placeForPet(battle).slot !== undefined
}

/** Calls a pet into the fight: in place of a fallen one, or where there is room. It acts from the next round on. */
export function doSummon(battle: Battle, actor: Fighter, petUid: string): void {
  const pet = E.findPet(battle.player, petUid)
  if (!actor?.alive || !pet) return
  if (battle.allies.some((ally) => ally.petUid === petUid)) {
    battle.say('无法召唤！')
    return
  }
  const { fallen, slot } = placeForPet(battle)
  if (slot === undefined) {
    battle.say('出战位置已满！')
    return
  }
  // Before it leaves: no later write-back reaches the record of the pet that makes room.
  if (fallen) battle.syncToPlayer()

  const unit = fighter(pet, 'ally', slot)
  const staying = battle.allies.filter((ally) => ally !== fallen)
  battle.allies = [...staying, unit].sort((a, b) => a.slot - b.slot)
  battle.units = [...battle.allies, ...battle.enemies]
  placeAlly(unit)

  fx.pillar(unit.bx, unit.by, '#FFE08A', 40, 110, 0.7)
  sfx('summon')
  battle.say(`${pet.name} 出战！`, 1.2)
  emit('battle:refresh', undefined)
}
