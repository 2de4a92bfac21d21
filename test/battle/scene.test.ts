/*
 * Checks what a battle paints, mostly by counting calls to the painters and by reading pixels
 * back. The battles are put straight into their first round without playing the opening, then a
 * unit, the background or a whole frame is drawn on a fresh canvas. Many tests draw twice, because
 * figures and lettering are kept as pictures and may be made again only when something has
 * changed. The sky is shared by all battles and goes back to day after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import type { Battle } from '../../src/battle'
import type { Fighter } from '../../src/battle/fighter'
import { canvas, context, letterAnew } from '../../src/core'
import type { MapId } from '../../src/data/words'
import { Maps } from '../../src/map'
import { E } from '../../src/rules'
import { World } from '../../src/world'
import { hero, pet } from '../rules/characters'
import { fight, withPets } from './fights'

afterEach(() => {
  vi.restoreAllMocks()
  World.setSky('day')
})

/** The hero with a pet against some enemies, in the first round. */
function scene(species: string[], over: Partial<Battle> = {}, mapId: MapId = 'guojing'): Battle {
  const player = withPets(hero(), pet({ name: '泡泡' }))
  const enemies = species.map((id) => E.monsterRef(id, 20))
  const battle = fight(player, enemies, { mapId })
  // The overrides come last, so a test can replace the turn or the phase as well.
  return Object.assign(battle, { round: battle.units, turn: 1, phase: 'command' }, over)
}

const frame = () => context(canvas(540, 960))
/**
 * Looks at all four bytes of each pixel, so even a faint trace counts as painted.
 */
const isBlank = (ctx: CanvasRenderingContext2D) => ctx.getImageData(0, 0, 540, 960).data.every((value) => value === 0)

test('the hero looks the same in the next fight, and is painted anew only in other clothes', () => {
  const player = hero({ lv: 9 })
  const painter = vi.spyOn(Art, 'human')
  const enter = () => {
    // Forgets the calls so far but keeps the spy. The battle is new each time, so a count of 0
    // means the picture outlived the last fight.
    painter.mockClear()
    const battle = fight(player, ['juwa'])
    battle.drawUnit(frame(), battle.allies[0] as Fighter)
    return painter.mock.calls.length
  }
  expect([enter(), enter()]).toEqual([1, 0])
  E.bagAdd(player, 'a_0')
  E.equip(player, 'a_0')
  expect([enter(), enter()]).toEqual([1, 0])
})

test('a figure is painted once for each moment of its breath, and not again while it is caught', () => {
  // No other test paints this species: its pictures would outlive that test's battle.
  const battle = scene(['haiturtle', 'haiturtle'])
  const [one, two] = battle.enemies as [Fighter, Fighter]
  // Those at one place breathe in time.
  two.bx = one.bx
  const ctx = frame()
  const painter = vi.spyOn(Art, 'creature')
  const watch = (unit: Fighter, seconds: number) => {
    painter.mockClear()
    for (let i = 0; i < 60 * seconds; i++) {
      battle.time += 1 / 60
      battle.drawUnit(ctx, unit)
    }
    return painter.mock.calls.length
  }
  // 156 frames need just 16 pictures. After that neither the same unit nor another of its species
  // adds one.
  expect(watch(one, 2.6)).toBe(16)
  expect([watch(one, 5), watch(two, 5)]).toEqual([0, 0])
  Object.assign(one, { capturing: true, captureStart: battle.time })
  expect(watch(one, 1.4)).toBe(0)
})

// biome-ignore format: a table
test.each([
  ['a living enemy',                      'enemy', true,  1,   null,       true],
  ['an enemy who fades',                  'enemy', false, 0.5, null,       true],
  ['a fallen enemy',                      'enemy', false, 0,   'enemy',    false],
  ['a fallen friend',                     'ally',  false, 0,   'ally',     false],
  ['a fallen friend who can be revived',  'ally',  false, 0,   'deadAlly', true],
  ['a fallen enemy meanwhile',            'enemy', false, 0,   'deadAlly', false],
] as const)('%s', (_, side, alive, alpha, asked, isSeen) => {
  const battle = scene(['juwa'], { targeting: asked && { cmd: { type: 'item' }, side: asked } })
  // The last ally is the pet, since the hero comes first; the enemy is the only one there.
  const unit = battle.units.findLast((one) => one.side === side) as Fighter
  const ctx = frame()
  battle.drawUnit(ctx, Object.assign(unit, { alive, alpha }))
  expect(!isBlank(ctx)).toBe(isSeen)
})

test('a frame tells who fights, how they are and what is special, and letters only what has changed', () => {
  const battle = scene(['juwa'], { isBoss: true, msg: '', turn: 3 })
  const [enemy] = battle.enemies as [Fighter]
  // The spy still writes. It sits on the prototype, so it also sees text lettered on canvases
  // other than the frame.
  const written = vi.spyOn(CanvasRenderingContext2D.prototype, 'fillText')
  const texts = () => {
    written.mockClear()
    battle.draw(frame(), 540, 960)
    return written.mock.calls.map(([text]) => text).sort()
  }
  World.setSky('deep')
  const health = ({ hp, maxHp }: Fighter) => `${hp}/${maxHp}`
  const [player, friend] = battle.allies as [Fighter, Fighter]
  const names = ['阿岚', '泡泡 Lv1', '巨蛙 Lv20', ...[player, friend, enemy].map(health)]
  const badges = ['第 3 回合', '★ BOSS 战', '🌌 深夜 · 命中 -15% · 经验 +35%']
  // The three single characters are the first of each fighter's name.
  const all = [...names, ...badges, '阿', '泡', '巨'].sort()
  expect([texts(), texts()]).toEqual([all, []])
  letterAnew()
  expect([texts(), texts()], 'the game’s face came late').toEqual([all, []])

  // Shown as 1, because health is rounded up: whoever still lives doesn't read 0.
  enemy.hp = 0.2
  for (const stat of ['atk', 'def', 'spd', 'spr'] as const) E.addStatus(enemy, { type: 'buff', stat, turns: 12 })
  // With four buffs the poison is the fifth status, and "+1" stands for what no longer fits. Only
  // this enemy's label is lettered anew; those of the allies stay.
  E.addStatus(enemy, { type: 'poison', turns: 2 })
  expect(texts()).toEqual(['巨蛙 Lv20', `1/${enemy.maxHp}`, '+1'].sort())
  Object.assign(battle, { turn: 4, phase: 'result', msg: '大获全胜', msgTimer: 1 })
  expect(texts()).toEqual(['第 4 回合', '大获全胜'].sort())
})

test('whoever stands lower covers the others, and the canvas is left as it was', () => {
  const battle = scene(['juwa', 'juwa', 'juwa'], { shakeT: 0.2, shakeP: 14 })
  const [left, middle, right] = battle.enemies as [Fighter, Fighter, Fighter]
  const [player, friend] = battle.allies
  // y grows downwards, so the middle enemy now stands lowest of the three and has to be painted
  // after them.
  middle.oy = 120
  const drawn = vi.spyOn(battle, 'drawUnit')
  const ctx = frame()
  battle.draw(ctx, 540, 960)
  expect(drawn.mock.calls.map(([, unit]) => unit)).toEqual([left, right, middle, friend, player])
  // The shaking moves the whole picture, so a leftover transform would shift whatever is painted
  // next.
  expect([ctx.getTransform().isIdentity, ctx.globalAlpha, ctx.globalCompositeOperation]).toEqual([
    true,
    1,
    'source-over',
  ])
  ctx.globalAlpha = 0.5
  battle.drawBG(ctx, 540, 960)
  expect(ctx.globalAlpha).toBe(0.5)
})

test('while the world still hides the fight, no frame paints all of it', () => {
  const battle = fight(withPets(hero(), pet()), ['juwa', 'paopao'], { snap: canvas(270, 480) })
  const parts = [vi.spyOn(battle, 'drawBG'), vi.spyOn(battle, 'drawUnit')]
  // Emptying the lists makes each count belong to one frame.
  const painted = () => parts.map((part) => part.mock.calls.splice(0).length)
  const frames = Array.from({ length: 5 }, () => {
    battle.draw(frame(), 540, 960)
    return painted()
  })
  // The first frame paints the background, each of the next four one unit: two allies and two
  // enemies. The work is spread out so that no single frame has to carry all of it.
  expect(frames).toEqual([[1, 0], ...Array(4).fill([0, 1])])
  battle.update(0.6)
  battle.draw(frame(), 540, 960)
  expect(painted()).toEqual([1, 4])
})

test('every map has its stage; a new kind of place gets the open field, and is reported once', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const pictureOf = (battle: Battle) => {
    const ctx = frame()
    battle.drawBG(ctx, 540, 960)
    return ctx.canvas.toDataURL()
  }
  // A scene without enemies is enough, since only the background is drawn.
  const pictures = Maps.ids().map((id) => pictureOf(scene([], {}, id)))
  expect(warn).not.toHaveBeenCalled()
  // Some maps share their tint.
  expect(new Set(pictures).size).toBe(9)

  const field = pictureOf(scene([], { theme: 'field', tint: null }))
  // The warning is counted over all the paintings in this test, so repeating the same place must
  // not report it again.
  for (let i = 0; i < 3; i++) expect(pictureOf(scene([], { theme: 'field', tint: 'volcano' }))).toBe(field)
  expect(warn).toHaveBeenCalledOnce()
})

test('night falls on the place of a fight, except where it always lies', () => {
  const brightness = (mapId: MapId) => {
    const ctx = frame()
    scene(['juwa'], {}, mapId).drawBG(ctx, 540, 960)
    // Adds up every byte of the rows from 300 to 900. The sum means little by itself, which is why
    // night is compared with day on the same map.
    return ctx.getImageData(0, 300, 540, 600).data.reduce((sum, value) => sum + value, 0)
  }
  const places = ['guojing', 'donghai', 'yuegong'] as const
  // Measured before the sky changes; afterwards there would be no daylight to compare with.
  const day = places.map(brightness)
  World.setSky('deep')
  const [field = 0, sea = 0, moon = 0] = places.map((place, i) => brightness(place) / (day[i] ?? 0))
  expect([field < 0.8, sea < 0.8, moon > 0.99]).toEqual([true, true, true])
})
