import { canvas, context, kept } from '../../core'
import { YT } from '../../namespace'
import { World } from '../../world'
import { paintOnArrival } from '../parts/arrivals'
import { h } from '../parts/elements'
import { HEIGHT, WIDTH } from './painting/grid'
import { PLACES, paintLayer, REALMS, type View, WAYS } from './painting/painting'
import { distance, places } from './painting/places'
import { pressAt } from './press-at'
import { showMapIntro } from './region'

/** How far from a place a tap still means it, in pixels of the picture. */
const REACH = 30

/** The realms without their places, as painted for the first visit. */
let realms: HTMLCanvasElement | null = null

/** Lays everything else under the places. It takes long to paint, so at first it comes after everything that is read. */
function layUnder(places: HTMLCanvasElement, scene: View): void {
  const lay = (painted: HTMLCanvasElement) => {
    const ctx = context(places)
    kept(ctx, () => {
      ctx.globalCompositeOperation = 'destination-over'
      ctx.drawImage(painted, 0, 0)
    })
  }
  const layWays = () => {
    const ways = canvas(WIDTH, HEIGHT)
    for (const layer of WAYS) paintLayer(ways, layer, scene)
    lay(ways)
  }
  if (realms) {
    layWays()
    lay(realms)
    return
  }
  const ground = canvas(WIDTH, HEIGHT)
  const steps = REALMS.map((layer) => () => paintLayer(ground, layer, scene))
  paintOnArrival(places, layWays, ...steps, () => {
    realms = ground
    lay(ground)
  })
}

/** The three realms. A tap on a region tells of it. */
export function showWorld(view: HTMLElement): void {
  const { player } = YT.Game
  const scene = { time: World.time, visited: player?.visited ?? {}, here: player?.map ?? null }
  const picture = canvas(WIDTH, HEIGHT)
  for (const layer of PLACES) paintLayer(picture, layer, scene)
  layUnder(picture, scene)
  picture.classList.add('map-world')
  pressAt(picture, (x, y) => {
    const [nearest] = places()
      .map(({ definition, point }) => ({ id: definition.id, away: distance(point, [x * WIDTH, y * HEIGHT]) }))
      .sort((a, b) => a.away - b.away)
    if (!nearest || nearest.away > REACH) return
    YT.sfx('click')
    showMapIntro(nearest.id)
  })
  view.append(picture, h('p', { class: 'map-caption', text: '点击已踏足的地点，将自动寻路前往（未踏足显示灰色）' }))
}
