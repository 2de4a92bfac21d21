import { BRUSH_FACE, shade } from '../../core'
import { DATA } from '../../data'
import { Art } from '../art'
import { PAL } from '../palette'
import type { IconFamily } from './painter'
import { white } from './pen'

export const scrolls = {
  /** The scroll that teaches a skill shows its icon; any other one is written on. */
  scroll(pen, col, id) {
    pen.box(12, 13, 32, 30, 3).fill('#EFE3C4').ink(2)
    pen.box(15, 16, 26, 2.6).fill(col)
    pen.box(15, 37.4, 26, 2.6).fill(col)
    for (const y of [8, 41]) pen.box(9, y, 38, 7, 3.5).fill('#B4562A').ink(1.8)
    for (const y of [11.5, 44.5]) for (const x of [6.5, 49.5]) pen.circle(x, y, 2.6).fill(PAL.gold).ink(1.2)

    const skill = id.startsWith('mj_') ? DATA.SKILLS[id.slice(3)] : undefined
    const emblem = skill && Art.skillIcon(skill.id)
    if (emblem) pen.ctx.drawImage(emblem, 15, 16, 26, 26)
    else pen.path('M18 22H38M18 28H38M18 34H38').stroke('#8A6A3A', 1.4)

    if (skill?.type !== 'passive' || !DATA.ITEMS[id]?.use?.mjKeep) return
    pen.circle(43.5, 12, 6.5).fill('#8A5A18').stroke('#FFE2A0', 1.2)
    pen.text('高', 43.5, 12.5, 'bold 8px sans-serif', '#FFE8B0')
  },
  /** A disc with the first character of a skill. */
  skill(pen, col, id) {
    const glow = pen.ctx.createRadialGradient(28, 26, 2, 28, 26, 24)
    glow.addColorStop(0, shade(col, 0.5))
    // A text that names no colour would stop a gradient.
    glow.addColorStop(1, shade(col, 0))
    pen.circle(28, 26, 21).fill(glow).ink(2.2)
    pen.text([...id][0] ?? '技', 28, 27, `bold 22px ${BRUSH_FACE}`, white(0.85))
  },
} satisfies IconFamily
