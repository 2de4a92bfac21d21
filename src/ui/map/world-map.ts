import { canvas, context, kept } from '../../core'
import { YT } from '../../namespace'
import { World } from '../../world'
import { paintOnArrival } from '../parts/arrivals'
import { h } from '../parts/elements'
import { HEIGHT, WIDTH } from './painting/grid'
import { PLACES, paintLayer, REALMS, type View, WORDS } from './painting/painting'
import { distance, places } from './painting/places'
import { pressAt } from './press-at'
import { showMapIntro } from './region'

/** How far from a place a tap still means it, in pixels of the picture. */
const REACH = 30

/** The realms without their places, as painted for the first visit. */
let realms: HTMLCanvasElement | null = null

/** Lays everything else under what is read on it. It takes long to paint, so at first it comes after that. */
function layUnder(words: HTMLCanvasElement, scene: View): void {
  const lay = (painted: HTMLCanvasElement) => {
    const ctx = context(words)
    kept(ctx, () => {
      ctx.globalCompositeOperation = 'destination-over'
      ctx.drawImage(painted, 0, 0)
    })
  }
  const layPlaces = () => {
    const signs = canvas(WIDTH, HEIGHT)
    for (const layer of PLACES) paintLayer(signs, layer, scene)
    lay(signs)
  }
  if (realms) {
    layPlaces()
    lay(realms)
    return
  }
  const ground = canvas(WIDTH, HEIGHT)
  const steps = REALMS.map((layer) => () => paintLayer(ground, layer, scene))
  paintOnArrival(words, layPlaces, ...steps, () => {
    realms = ground
    lay(ground)
  })
}

/** The three realms. A tap on a region tells of it. */
export function showWorld(view: HTMLElement): void {
  const { player } = YT.Game
  const scene = { time: World.time, visited: player?.visited ?? {}, here: player?.map ?? null }
  const picture = canvas(WIDTH, HEIGHT)
  for (const layer of WORDS) paintLayer(picture, layer, scene)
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
