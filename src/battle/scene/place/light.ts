import { World } from '../../../world'
import type { Stage } from '../../../world/clock'
import type { Battle } from '../../battle'
import { stageOf } from './stages'

const DAYLIGHT = '#FFFFFF'

/** In what light a place is seen. The clock stands still during a fight, and the badge of the night names the stage. */
// biome-ignore format: a table
const LIGHTS: { readonly [stage in Stage]: string } = {
  白天: DAYLIGHT,
  黄昏: '#F6BEA6',
  夜晚: '#8690CE',
  深夜: '#566AB4',
}

/** The silhouettes of places on which the sun never shines. */
const SUNLESS: ReadonlySet<string> = new Set(['moon', 'spire'])

/** The light over the place of a fight, but not over those who fight. */
export function lightOf(battle: Battle): string {
  return SUNLESS.has(stageOf(battle).far) ? DAYLIGHT : LIGHTS[World.skyName()]
}
