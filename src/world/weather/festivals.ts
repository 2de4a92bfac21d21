import type { FestivalTheme } from '../../activities/festivals/festival'
import { baked, box, glow, H, kept, Quality, W } from '../../core'
import { YT } from '../../namespace'
import { perKey } from '../drawing/caches'
import { World } from '../world'
import type { Weather } from './kinds'

/** What a festival brings into the air, and the light that it spreads over the night. */
interface Festival {
  kind: Weather
  strength: number
  inner: string
  outer: string
}

// biome-ignore format: a table
const FESTIVALS: { readonly [theme in FestivalTheme]: Festival } = {
  midautumn: { kind: 'osmanthus', strength: 0.55, inner: '236,240,255', outer: '226,232,252' },
  national:  { kind: 'embers',    strength: 0.5,  inner: '255,224,150', outer: '255,208,130' },
  halloween: { kind: 'ghostfire', strength: 0.5,  inner: '168,255,188', outer: '148,228,178' },
  christmas: { kind: 'snow',      strength: 0.6,  inner: '224,238,255', outer: '206,226,250' },
}

/** What a festival adds to the weather of a map. */
export function festiveAir(mapId: string): [kind: string, strength: number][] {
  const theme = YT.Fest?.decoTheme(mapId)
  if (!theme) return []
  const { kind, strength } = FESTIVALS[theme]
  return [[kind, Quality.is('mobile') ? strength / 2 : strength]]
}

/** The night of a festival shines in its colours. */
export function drawFestDeco(ctx: GameContext, skyName: string): void {
  if (!World.isNight(skyName)) return
  const theme = World.map && YT.Fest?.decoTheme(World.map.id)
  if (!theme) return
  const strength = 0.14 * World.nightFactor() * (Quality.is('mobile') ? 0.6 : 1)
  if (strength <= 0.001) return
  kept(ctx, () => {
    ctx.globalAlpha = 1.5 * strength
    ctx.drawImage(wash(theme), 0, 0)
  })
}

/** The light at its full strength, from a source above the view. */
const wash = perKey((theme: FestivalTheme) => {
  const { inner, outer } = FESTIVALS[theme]
  const [x, y] = [W / 2, -0.28 * H]
  const light = { 0: `rgba(${inner},1)`, 0.55: `rgba(${outer},${0.55 / 1.5})`, 1: `rgba(${outer},0)` }
  return baked(W, H, (ctx) => box(ctx, glow(ctx, [x, y, 24], [x, y, 0.98 * H], light), 0, 0, W, H))
})
