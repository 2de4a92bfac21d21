import { shade } from '../../core'

/** A colour, or what becomes of the one that the icon is asked for in. */
export type Color = string | ((asked: string) => string)

/** The colour that the icon is asked for in. */
export const own: Color = (asked) => asked

export function darker(by: number): Color {
  return (asked) => shade(asked, -by)
}

export function lighter(by: number): Color {
  return (asked) => shade(asked, by)
}

/** The light on a thing. */
export function white(alpha: number): string {
  return `rgba(255,255,255,${alpha})`
}

/** Colours that the palette lacks. */
export const DYES = {
  paper: '#EFE3C4',
  cork: '#D9D2C0',
  cream: '#F6E8C8',
  leaf: '#5E8C3A',
  shoot: '#8FAF5E',
  twig: '#8A6A3A',
  rust: '#B4562A',
  ember: '#FFE8A0',
}
