/*
 * Lists what each kind of ground is made of: a base colour, the strength of its upper light and a
 * list of layers. The layers come from the neighbouring modules, some ready to use and some made
 * here by calls with colours and measures. Those calls run once, when the module loads, and only
 * return functions; nothing is painted until such a function receives a square.
 */
import { table } from '../../../core'
import * as floors from './floors'
import { fissures, type Layer, sheen, speckle } from './layers'
import * as nature from './nature'

/**
 * These four take measures and return a layer, whereas the other exports of the two modules are
 * layers themselves and are listed without a call. `slateT` passes its own offsets to `courses`:
 * for k from 0 to 3 the joints stand at 0.5, 11.5, 1.5 and 12.5, and its light starts at 10 or 2
 * to keep clear of them.
 */
const { courses, litStones } = floors
const { pools, ripples } = nature

export interface Kind {
  /** One colour, or those from the top to the bottom. */
  base: string | { 0: string; 1: string }
  /** How strong the light on the upper edge is. */
  band: number
  /**
   * Order matters where layers draw on the square's random numbers: adding, removing or moving one
   * changes what the later ones receive. Even a fourth argument to `speckle` does so, since a dot
   * then takes three numbers instead of two.
   */
  layers: Layer[]
}

/**
 * Gathers the trailing arguments into the list, so a row of the table can name as many layers as
 * it needs.
 */
const kind = (base: Kind['base'], band: number, ...layers: Layer[]): Kind => ({ base, band, layers })

/** What the ground can be made of. */
// biome-ignore format: a table
export const kinds = table<Kind>({
  grass:       kind('#5FB83E', 0.08, nature.tufts, nature.flowers),
  grassTall:   kind('#4E9A36', 0.06, nature.blades),
  dirt:        kind('#C49B6A', 0.06, nature.pebbles, fissures(1, '#9C784A', 16)),
  gravel:      kind('#B99B72', 0.06, nature.gravel, nature.ruts),
  sand:        kind('#EAD9A8', 0.08, ripples('#D9C690', 1.2, 8, 4), ripples('rgba(247,237,198,0.9)', 1, 6, 3)),
  sha:         kind('#D8C27A', 0.07, speckle(6, 'rgba(184,154,82,0.5)', 1.2, 1.2), fissures(1, 'rgba(150,124,66,0.5)')),
  coral:       kind('#E7D9C0', 0.08, nature.polyps, nature.shells),
  water:       kind({ 0: '#46A6CC', 1: '#2C6E92' }, 0.06, nature.waves),
  lava:        kind('#4A2418', 0,    pools('#E8541B', 1), pools('#FFB347', 0.45), nature.embers),
  bone:        kind('#403A33', 0.05, nature.bones),

  wood:        kind('#A9744A', 0.06, floors.planks, floors.knots),
  wall:        kind('#F0E8D6', 0.10, floors.plaster),
  carpet:      kind('#9E2B26', 0,    floors.border, speckle(6, '#B0563A', 0.4, 1.4)),

  stone:       kind('#9A978F', 0,    floors.flagstones),
  brick:       kind('#C2674A', 0.06, floors.bricks),
  slateJ:      kind('#7E9296', 0.07, floors.slabs),
  xuan:        kind('#5B6470', 0.06, fissures(3, 'rgba(40,46,54,0.6)', 19.2), speckle(3, '#7A3A30', 1.3), sheen('rgba(150,162,176,0.18)')),
  silver:      kind('#DDE6EE', 0.10, fissures(3, 'rgba(169,194,218,0.5)'), speckle(4, 'rgba(255,255,255,0.7)', 0.8)),

  qing:        kind('#8FA3A8', 0.07, courses(8, 1, 'rgba(96,116,122,0.55)', 'rgba(108,128,134,0.5)'),
                                     litStones(8, 'rgba(255,255,255,0.10)', 6, 1.4, 1)),
  jade:        kind('#EDE6CF', 0.10, courses(8, 1, 'rgba(200,162,74,0.6)', 'rgba(200,162,74,0.55)'),
                                     sheen('rgba(255,255,255,0.22)')),
  slateT:      kind('#A08B6A', 0.06, courses(8, 1.2, 'rgba(74,60,40,0.5)', 'rgba(74,60,40,0.42)', (k) => 8 * (k % 2) + ((3 * k) % 5)),
                                     litStones(8, 'rgba(255,240,210,0.10)', 5, 1.4, 1.5, (k) => (k % 2 ? 2 : 10)),
                                     speckle(3, '#8A7454', 1.3, 1)),
  darkslate:   kind('#4E4552', 0.05, courses(8, 1.2, 'rgba(24,18,30,0.7)', 'rgba(24,18,30,0.6)'),
                                     speckle(3, 'rgba(96,148,110,0.22)', 1.6, 1.4), sheen('rgba(180,190,210,0.10)', 2.4)),
  goldbrick:   kind('#E3D3A8', 0.10, courses(10.5, 1.2, 'rgba(178,140,58,0.65)'), litStones(10.5, 'rgba(255,250,225,0.28)', 8, 2),
                                     floors.cloudScroll),
  silverbrick: kind('#C7D2DE', 0.10, courses(10.5, 1.1, 'rgba(128,152,178,0.6)'), litStones(10.5, 'rgba(255,255,255,0.30)', 8, 1.8),
                                     speckle(3, 'rgba(255,255,255,0.65)', 0.8)),
})
