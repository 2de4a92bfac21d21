import { clamp } from './numbers'

/** The channels of "#rgb" or "#rrggbb"; the "#" may be missing. */
export function channels(hex: string): [number, number, number] {
  const digits = hex.replace('#', '')
  const long = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits
  const value = Number.parseInt(long, 16)
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255]
}

/** A colour moved towards white (amt up to 1) or towards black (amt down to -1). */
export function shade(hex: string, amt: number): string {
  const moved = channels(hex).map((c) => {
    const v = Math.round(amt >= 0 ? c + (255 - c) * amt : c * (1 + amt))
    return clamp(v, 0, 255).toString(16).padStart(2, '0')
  })
  return `#${moved.join('')}`
}

export function rgba(hex: string, a: number): string {
  return `rgba(${channels(hex).join(',')},${a})`
}
