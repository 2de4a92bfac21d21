import { laySheet } from '../shell/modal'
import { button, h } from './elements'

/**
 * Lays a sheet over whatever is open, which stays as it is. `build` returns what the sheet shows; with what it is given, a
 * button of the sheet can close it. `onEnd` runs once, however the sheet ends.
 */
export function openAbove(
  title: string,
  build: (close: () => void) => (Node | null)[],
  style = 'sheet-overlay',
  onEnd?: () => void,
): void {
  const close = () => end()
  const body = h('div', { class: 'panel-body scroll' }, build(close))
  const closer = button('panel-close', '✕', close, 'back')
  closer.ariaLabel = '关闭'
  const head = h('div', { class: 'panel-head' }, [h('div', { class: 'panel-title', text: title }), closer])
  const end = laySheet(style, h('div', { class: 'panel' }, [head, body]), onEnd)
}
