import { baked } from '../../core'
import { YT } from '../../namespace'
import { World } from '../../world'
import { h } from '../parts/elements'
import { HEIGHT, WIDTH } from './painting/grid'
import { paintWorld } from './painting/painting'
import { distance, places } from './painting/places'
import { pressAt } from './press-at'
import { showMapIntro } from './region'

/** How far from a place a tap still means it, in pixels of the picture. */
const REACH = 30

/** The three realms. A tap on a region tells of it. */
export function showWorld(view: HTMLElement): void {
  const { player } = YT.Game
  const scene = { time: World.time, visited: player?.visited ?? {}, here: player?.map ?? null }
  const picture = baked(WIDTH, HEIGHT, (ctx) => paintWorld(ctx, scene))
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
