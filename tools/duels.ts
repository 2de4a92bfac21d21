import { Battle } from '../src/battle'
import { health } from '../src/battle/health'
import { clamp, fx, pick, seeded } from '../src/core'
import { DATA } from '../src/data'
import type { MapId } from '../src/data/words'
import { Maps } from '../src/map'
import { YT } from '../src/namespace'
import { E } from '../src/rules'
import type { PlayerRecord } from '../src/rules/records'
import type { MonsterRef } from '../src/rules/units'
import { Game } from '../src/shell/game'
import { chooseCommand, chooseTarget } from '../src/ui/battle/auto-commands'
import { World } from '../src/world'

interface Stage {
  lv: number
  /** Where heroes of this level fight. */
  map: MapId
  /** The equipment that is on sale for them by then. */
  tier: number
  potion: string
}

// biome-ignore format: a table
const STAGES: readonly Stage[] = [
  { lv: 1,  map: 'donghai',  tier: 0, potion: 'jc1' },
  { lv: 5,  map: 'donghai',  tier: 0, potion: 'jc1' },
  { lv: 10, map: 'donghai',  tier: 1, potion: 'jc1' },
  { lv: 20, map: 'huaguo',   tier: 2, potion: 'jc2' },
  { lv: 30, map: 'longgong', tier: 3, potion: 'jc2' },
  { lv: 40, map: 'difu',     tier: 3, potion: 'jc3' },
  { lv: 50, map: 'yuegong',  tier: 5, potion: 'jc3' },
  { lv: 60, map: 'kunlun',   tier: 6, potion: 'jc3' },
  { lv: 70, map: 'guixu',    tier: 7, potion: 'jc3' },
]

/** A battle is given up after so many rounds. */
const ENDLESS = 200
const FRAME = 1 / 30

/** How a battle went, or several on the average. */
interface Outcome {
  won: number
  endless: number
  rounds: number
  /** At speed 1, without the time in which a player thinks. */
  seconds: number
  /** The share that the hero has left. */
  health: number
}

interface Row {
  lv: number
  sect: string
  /** Against wild monsters, alone and with two pets; then against the map's guardian, if it has one. */
  outcomes: Outcome[]
}

/** Lets every sect fight at every stage, in each way so many times. */
export function duels(times: number): Row[] {
  YT.sfx = () => {}
  // Always the same luck: two runs differ only by what has been changed.
  Math.random = seeded(1)
  return STAGES.flatMap((stage) => {
    const { lv, map } = stage
    const { def } = Maps.get(map)
    const { boss } = def
    const wild = () => Maps.rollEncounter({ def }, lv) ?? []
    const guardian = () => (boss ? [E.monsterRef(boss.id, World.bossLevel(boss))] : [])
    const series = (sect: string, foes: () => MonsterRef[], pets: number) =>
      mean(Array.from({ length: times }, () => duel(heroOf(sect, stage, pets), foes)))
    return DATA.SECTS.map(({ id, short: sect }) => ({
      lv,
      sect,
      outcomes: (boss ? [wild, guardian] : [wild]).flatMap((foes) => [series(id, foes, 0), series(id, foes, 2)]),
    }))
  })
}

/** A hero whose points, skills and equipment are what players of his level have. */
function heroOf(sect: string, { lv, map, tier, potion }: Stage, pets: number): PlayerRecord {
  const hero = Object.assign(E.newPlayer('', sect), { lv, points: 5 * (lv - 1) })
  E.autoAllocate(hero)
  for (const id of DATA.sect(sect).skills) hero.skills[id] = 1 + Math.floor(lv / 5)
  for (const id of DATA.HERO_PASSIVES) hero.skills[id] = clamp(Math.floor(lv / 6), 1, 5)
  for (const { id: slot } of DATA.SLOTS) {
    const piece = E.genEquip(hero, slot, tier, 0, Math.random)
    if (piece) hero.equip[slot] = { ...piece, enh: Math.floor(lv / 15) }
  }
  for (let i = 0; i < pets; i++) {
    const species = pick(Maps.get(map).def.monsters)?.id ?? ''
    E.addPet(hero, Object.assign(E.newPet(species, lv, hero), { loyalty: 90 }))
  }
  E.bagAdd(hero, potion, 5)
  E.healFull(hero)
  return hero
}

/** One battle, led by auto-battle. */
function duel(hero: PlayerRecord, foes: () => MonsterRef[]): Outcome {
  // The foes may depend on who is being played.
  Game.player = hero
  const enemies = foes()
  const battle = new Battle({ game: Game, enemies, isBoss: enemies.some(({ boss }) => boss) })
  let seconds = 0
  for (; !battle.ended && battle.turn < ENDLESS; seconds += FRAME) {
    if (battle.targeting) chooseTarget(battle, battle.targeting)
    else if (battle.phase === 'command') battle.submit(chooseCommand(battle, hero))
    battle.update(FRAME)
  }
  fx.clear()
  return {
    won: Number(battle.result?.result === 'win'),
    endless: Number(!battle.ended),
    rounds: battle.turn,
    seconds,
    health: health(battle.playerUnit),
  }
}

function mean(outcomes: Outcome[]): Outcome {
  const of = (key: keyof Outcome) => outcomes.reduce((sum, outcome) => sum + outcome[key], 0) / outcomes.length
  return { won: of('won'), endless: of('endless'), rounds: of('rounds'), seconds: of('seconds'), health: of('health') }
}
