import { H, round, TILE, W } from '../../core'
import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import { Maps } from '../../map'
import type { MapBoss } from '../../map/definitions/definition'
import type { CharacterLayer } from '../../map/drawing/frame'
import type { MapInstance, MapObject } from '../../map/instance'
import { hero } from '../hero'
import { feetOn, pointOf } from '../points'
import { World } from '../world'
import { festivePieces } from './festive'
import { HUMAN_BAKE_AX, HUMAN_BAKE_AY } from './figures'
import { drawGuardianName, drawMark, drawPersonName, drawProgress } from './labels'
import { heroPosture, paintAhead, pictureOf, postureOf } from './postures'

/** Everybody who can be seen in a frame. */
interface Cast {
  ctx: GameContext
  /** From the back to the front. */
  figures: CharacterLayer[]
  /** Names, marks and the like, which nothing on the map may hide. */
  labels: (() => void)[]
  /** How many pictures may still be painted before the people need them. */
  ahead: number
}

export function castOf(ctx: GameContext, map: MapInstance): Cast {
  const cast: Cast = { ctx, figures: [], labels: [], ahead: 2 }
  const guests = World.guests()
  if (map.def.boss) addGuardian(cast, map.def.boss)
  for (const { map: place, x, y, festBoss: id } of guests) if (id && place === map.id) addGuardian(cast, { x, y, id })

  for (const person of DATA.NPCS) addPerson(cast, map, person)
  for (const guest of guests) if (!guest.festBoss) addPerson(cast, map, guest)
  addHero(cast, map)
  cast.figures.push(...festivePieces(ctx, map))
  cast.labels.push(() => drawProgress(ctx))
  // Those on one line stay in the order in which they came.
  cast.figures.sort((a, b) => a.y - b.y)
  return cast
}

function addGuardian({ ctx, figures, labels }: Cast, boss: MapBoss): void {
  const { camX, camY, time } = World
  const feet = pointOf(boss, 32)
  const [x, y] = [feet.x - camX, feet.y - camY]
  figures.push({ y, draw: () => Maps.drawBoss(ctx, { def: { boss } }, camX, camY, time, true) })
  labels.push(() => drawGuardianName(ctx, DATA.monster(boss.id).name, x, y - 92))
}

function addPerson(cast: Cast, map: MapInstance, person: DynamicNpc): void {
  if (person.map !== map.id) return
  const { camX, camY, time } = World
  const feet = feetOn(person)
  const [x, y] = [feet.x - camX, feet.y - camY]
  if (x < -60 || x > W + 60 || y < -120 || y > H + 60) return

  const posture = postureOf(person)
  // Neighbours don't breathe in time.
  const phase = 2 * time + person.x
  addFigure(cast, pictureOf(posture, phase), x, y)
  if (cast.ahead > 0 && paintAhead(posture, phase + 0.5)) cast.ahead--

  const { ctx, labels } = cast
  labels.push(() => {
    const mark = World.markerFor(person)
    if (mark) drawMark(ctx, mark, x, y - 76 + 3 * Math.sin(3 * time + person.x))
    drawPersonName(ctx, person.name, x, y + 14)
  })
}

function addHero(cast: Cast, map: MapInstance): void {
  const player = hero()
  if (!player) return
  const { px, py, camX, camY, phase } = World
  const posture = heroPosture(player)
  const draw = addFigure(cast, pictureOf(posture, phase), px - camX, py - camY)
  paintAhead(posture, phase + 0.5)
  paintAhead(posture, phase + 1)

  // Behind a house he shimmers through: nobody should have to look for himself.
  if (!isBehindSomething(map, px, py)) return
  cast.labels.unshift(() => {
    cast.ctx.globalAlpha = 0.4
    draw()
    cast.ctx.globalAlpha = 1
  })
}

/** Whether something as large as a house hides whoever stands at a point. */
function isBehindSomething({ objs }: MapInstance, x: number, y: number): boolean {
  const hides = ({ tx, ty, tw = 0, vb }: MapObject) => x > TILE * tx && x < TILE * (tx + tw) && y > TILE * ty && y < vb
  return objs.some(hides)
}

/** A figure with its feet at a point. It stands on its soles, a little above that point. Returns what draws it. */
function addFigure({ ctx, figures }: Cast, picture: HTMLCanvasElement, x: number, y: number): () => void {
  const draw = () => ctx.drawImage(picture, round(x) - HUMAN_BAKE_AX, round(y) - HUMAN_BAKE_AY)
  figures.push({ y: y - 4, draw })
  return draw
}
