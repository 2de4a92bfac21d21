/*
 * Letters the names, quest marks and progress bar that belong to figures. Names and marks go
 * through World.txtBake under a key and are then placed as pictures, whereas the progress text is
 * written directly, since its percentage keeps changing. Callers pass screen coordinates; only the
 * progress bar works out its own from the hero and the camera.
 */
import { BRUSH_FACE, box, boxOutline, type Ink, kept, outlined, round } from '../../core'
import type { QuestMark } from '../guidance'
import { World } from '../world'

type Ctx = GameContext

const ink = (font: string, outline: string, width: number, fill: string): Ink => ({
  font: `${font} ${BRUSH_FACE}`,
  outline,
  width,
  fill,
})

// biome-ignore format: a table
const INKS = {
  goldMark:   ink('bold 30px', 'rgba(24,14,6,0.9)',  6,   '#FFD24A'),
  silverMark: ink('bold 30px', 'rgba(24,14,6,0.9)',  6,   '#C9D2D8'),
  guardian:   ink('bold 15px', 'rgba(20,10,4,0.9)',  4,   '#FFD24A'),
  person:     ink('12px',      'rgba(24,14,6,0.85)', 3.5, '#F3EAD6'),
  quest:      ink('bold 12px', 'rgba(24,14,6,0.85)', 3.5, '#F3EAD6'),
  treasure:   ink('bold 12px', 'rgba(24,14,6,0.85)', 3.5, '#FFE2A8'),
}

/** Writes a text above the middle of its baseline. */
function write(ctx: Ctx, color: Ink, text: string, x: number, y: number): void {
  ctx.textAlign = 'center'
  outlined(ctx, color, text, x, y)
}

/** Each of these draws a text above a point of the screen. */
export function drawMark(ctx: Ctx, { m, gold }: QuestMark, x: number, y: number): void {
  const color = gold ? INKS.goldMark : INKS.silverMark
  // The key holds all that the picture depends on, here the sign and its colour. The offsets below
  // repeat the baseline point 24, 38, so the text lands exactly on x, y; change both together.
  const plate = World.txtBake(`mk|${m}|${Number(gold)}`, 48, 48, (on) => write(on, color, m, 24, 38))
  ctx.drawImage(plate, round(x) - 24, round(y) - 38)
}

export function drawPersonName(ctx: Ctx, name: string, x: number, y: number): void {
  const plate = World.txtBake(`nm|${name}`, 160, 26, (on) => write(on, INKS.person, name, 80, 17))
  ctx.drawImage(plate, round(x) - 80, round(y) - 17)
}

export function drawGuardianName(ctx: Ctx, name: string, x: number, y: number): void {
  // A prefix of its own keeps a guardian apart from a person of the same name, whose ink differs.
  const plate = World.txtBake(`bn|${name}`, 160, 26, (on) => write(on, INKS.guardian, name, 80, 18))
  ctx.drawImage(plate, round(x) - 80, round(y) - 18)
}

/** How far the hero has come with searching or digging, over his head. */
export function drawProgress(ctx: Ctx): void {
  const { channeling, digging, px, py, camX, camY } = World
  // A quest's spot goes before a treasure, which has no kind and always counts as digging.
  const task = channeling ?? digging
  if (!task) return
  const share = Math.min(1, task.t / task.dur)
  const action = !channeling || channeling.kind === 'dig' ? '挖掘' : '探查'
  const [x, y] = [px - camX, py - camY - 88]
  kept(ctx, () => {
    box(ctx, 'rgba(20,12,6,0.8)', x - 35, y - 2, 70, 11)
    // After 1 of 2.5 seconds the share is 0.4: 26.4 of 66 pixels and 40%. At least 2 pixels show
    // from the start.
    box(ctx, channeling ? '#8FE3B0' : '#E8C84A', x - 33, y, Math.max(2, 66 * share), 7)
    boxOutline(ctx, 'rgba(233,184,75,0.9)', 1, x - 35, y - 2, 70, 11)
    write(ctx, channeling ? INKS.quest : INKS.treasure, `${action} ${round(100 * share)}%`, x, y - 9)
  })
}
