import { Fest } from '../../activities'
import { button, h, write } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { UI } from '../ui'
import { nameFestivals } from './more-menu'
import { questTracker } from './tracker'

const text = h('span')
/** Stands in the tracker's place while there is a festival. */
export const festFloat = button('plate reach', [sharpIcon('menu', 'moon', '#FFE2A0', 28), text], () => UI.openFest())
festFloat.id = 'fest-float'

let shown = ''

/** Announces the open festivals wherever the screen does so. */
export function updateFestivals(): void {
  const names = Fest.all()
    .map(({ name }) => name)
    .join('、')
  if (names === shown) return
  shown = names
  const isOpen = names !== ''
  write(text, names)
  festFloat.classList.toggle('on', isOpen)
  questTracker.classList.toggle('fest-open', isOpen)
  nameFestivals(names)
}
