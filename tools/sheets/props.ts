/*
 * Turns the scenery sprites that Art paints into labelled pictures for contact sheets. Each
 * exported function gathers sprites under the names they will carry, and one shared helper draws
 * them on grass. The sprites are painted when the function is called, and nothing is kept between
 * calls.
 */
import { Art } from '../../src/art'
import { type Picture, picture } from './sheet'

type Sprites = { [name: string]: HTMLCanvasElement }

/** Each sprite on grass as a player sees it, and enlarged. */
const onGrass = (sprites: Sprites): Picture[] =>
  Object.entries(sprites).map(([name, sprite]) =>
    picture(name, sprite.width * 4 + 16, sprite.height * 3 + 8, (ctx) => {
      ctx.fillStyle = '#5FB83E'
      ctx.fillRect(0, 0, ctx.canvas.width, ctx.canvas.height)
      ctx.drawImage(sprite, 4, ctx.canvas.height - sprite.height - 4)
      // Starts 8 pixels right of the small copy and leaves a margin of 4: a sprite 40 wide gets a
      // canvas of 176, with this copy from 52 to 172.
      ctx.drawImage(sprite, sprite.width + 12, 4, sprite.width * 3, sprite.height * 3)
    }),
  )

/**
 * Numbers run from 0 to count - 1 and become part of the key, so that variants don't replace one
 * another.
 */
const variants = (name: string, count: number, paint: (v: number) => HTMLCanvasElement): Sprites =>
  Object.fromEntries(Array.from({ length: count }, (_, v) => [`${name} ${v}`, paint(v)]))

export const trees = (): Picture[] =>
  ['pine', 'willow', 'peach', 'palm', 'osmanthus', 'plain'].flatMap((kind) =>
    onGrass(variants(kind, 4, (v) => Art.tree(kind, v))),
  )

/**
 * All names share one object here: a repeated one would silently drop the earlier sprite.
 */
export const undergrowth = (): Picture[] =>
  onGrass({
    ...variants('rock', 8, Art.rock),
    ...variants('bush', 8, Art.bush),
    ...variants('flower', 8, Art.flower),
    reed: Art.reed(),
    wheat: Art.wheat(),
  })

export const festive = (): Picture[] =>
  (['midautumn', 'national', 'halloween', 'christmas'] as const).flatMap((theme) =>
    onGrass(variants(theme, 2, (v) => Art.festivePiece(theme, v))),
  )

/**
 * Pictures follow the order of these keys.
 */
export const street = (): Picture[] =>
  onGrass({
    lamp: Art.lamp(),
    soulLamp: Art.soulLamp(),
    'banner 唐': Art.banner('#C8352B', '唐', 0),
    'banner 唐, swayed': Art.banner('#C8352B', '唐', 1),
    'banner 佛': Art.banner('#C8A24A', '佛', 0),
    'banner of three': Art.banner('#3E7FB5', '醉仙楼', 0),
    'stall 0': Art.stall(0),
    'stall 1': Art.stall(1),
    'pailou 临江': Art.pailou('临江'),
    pailou: Art.pailou(),
    well: Art.well(),
    windmill: Art.windmill(),
  })

export const shrines = (): Picture[] =>
  onGrass({
    crane: Art.crane(),
    huaBiao: Art.huaBiao(),
    incense: Art.incense(),
    stoneLion: Art.stoneLion(),
    'stoneLion, flipped': Art.stoneLion(true),
    tombstone: Art.tombstone(),
    sutra: Art.sutra(),
    cloudrail: Art.cloudrail(),
    mortar: Art.mortar(),
    mooring: Art.mooring(),
    netrack: Art.netrack(),
    creel: Art.creel(),
  })
