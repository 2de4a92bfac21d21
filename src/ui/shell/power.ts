import { ease, lerp, round } from '../../core'
import { h } from '../parts/elements'
import { root } from './modal'
import './notices.css'

/** Milliseconds that the figure takes to count, and for which it then stays. */
const COUNT = 600
const STAY = 1400

const figure = h('b')
const float = h('div', { id: 'power-float', class: 'power-float' }, [h('i'), '战力', figure])

/** The power on display; none while the float is hidden. */
let shown: number | null = null
let frame = 0
let timer: ReturnType<typeof setTimeout> | undefined

/** Counts from the old power to the new one, or from the figure that is still on display. */
export function powerChanged(from: number, to: number): void {
  if (from === to) return
  cancelAnimationFrame(frame)
  clearTimeout(timer)
  if (!float.isConnected) root().append(float)
  float.className = `power-float show ${to > from ? 'up' : 'down'}`
  const start = shown ?? from
  show(start)

  let began: number | undefined
  const count = (now: number) => {
    began ??= now
    const progress = Math.min(1, (now - began) / COUNT)
    show(round(lerp(start, to, ease.outCubic(progress))))
    if (progress < 1) frame = requestAnimationFrame(count)
    else timer = setTimeout(hide, STAY)
  }
  frame = requestAnimationFrame(count)
}

function show(power: number): void {
  shown = power
  figure.textContent = String(power)
}

function hide(): void {
  shown = null
  float.className = 'power-float'
}
