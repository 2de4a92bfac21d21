import { type GameWindow, touch } from '../harness'

/** The thumb of a player with a phone. It finds things by what they say, and presses only what it can reach. */
export function thumb({ document }: GameWindow) {
  const says = (one: Element, text: string) => one.textContent?.replace(/\s/g, '') === text.replace(/\s/g, '')

  /** The innermost thing in view with this text; of several the last, which lies on top. */
  function find(text: string, within = ''): HTMLElement {
    const all = [...document.querySelectorAll<HTMLElement>(`${within} *`)].filter(
      (one) => says(one, text) && one.checkVisibility(),
    )
    const found = all.findLast((one) => ![...one.children].some((child) => says(child, text)))
    if (!found) throw new Error(`nothing says "${text}"`)
    return found
  }

  /** Scrolls to it if need be, touches the middle of it, and lifts. */
  function tap(target: string | Element, within?: string): void {
    const wanted = typeof target === 'string' ? find(target, within) : target
    wanted.scrollIntoView({ block: 'nearest' })
    const { x, y, width, height } = wanted.getBoundingClientRect()
    const point = { x: x + width / 2, y: y + height / 2 }
    const hit = document.elementFromPoint(point.x, point.y)
    if (!hit || !(wanted.contains(hit) || hit.contains(wanted))) {
      throw new Error(`"${hit?.className}" lies above "${wanted.textContent}"`)
    }
    touch(hit, 'touchstart', point)
    if (!touch(hit, 'touchend', point).defaultPrevented) hit.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  }

  return { find, tap }
}
