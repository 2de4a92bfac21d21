import { tap } from '../../core'
import { YT } from '../../namespace'
import { button, h } from '../elements'
import { UI } from '../ui'

/** Lays a small panel over the open one, which stays as it is. What `build` returns may take it away again. */
export function openAbove(title: string, build: (close: () => void) => (Node | null)[]): void {
  const close = () => {
    layer.remove()
    if (UI.popLayer === layer) UI.popLayer = null
  }
  const layer = h('div', { class: 'intro-overlay' }, [
    h('div', { class: 'panel' }, [
      h('div', { class: 'panel-head' }, [
        h('div', { class: 'panel-title', text: title }),
        button('panel-close', '✕', close, 'back'),
      ]),
      h('div', { class: 'panel-body' }, build(close)),
    ]),
  ])
  tap(layer, ({ target }) => {
    if (target !== layer) return
    YT.sfx('back')
    close()
  })
  UI.root().append(layer)
  UI.popLayer = layer
}
