import { table } from '../../core'

/** How a place is lit, what rises behind it, and how its portals shine. */
export interface Theme {
  /** A colour over the whole view. */
  wash: string
  /** A shade towards its edges. */
  edge: string | null
  /** Light from above and shade from below. */
  above: string
  below: string
  skyline: Skyline
  portal: PortalPalette | null
}

export interface Skyline {
  shape: 'wave' | 'peak' | 'wall'
  far: string
  near: string
  /** The bushes at the feet of the viewer. */
  bush: string
}

interface PortalPalette {
  ring: string
  core: string
  rune: string
}

/** Translucent colours are written as red, green, blue and alpha. */
function theme(
  wash: string,
  edge: string | null,
  above: string,
  below: string,
  shape: Skyline['shape'],
  far: string,
  near: string,
  bush: string,
  portal: [ring: string, core: string, rune: string] | null,
): Theme {
  const ink = (channels: string) => `rgba(${channels})`
  return {
    wash: ink(wash),
    edge: edge && ink(edge),
    above: ink(above),
    below: ink(below),
    skyline: { shape, far: ink(far), near: ink(near), bush: ink(bush) },
    portal: portal && { ring: portal[0], core: portal[1], rune: portal[2] },
  }
}

/** By the tint of the map. */
// biome-ignore format: a table
export const THEMES = table<Theme>({
  //              everywhere         at the edges    from above          from below              far hills          near hills         bushes           portals
  sea:    theme('30,90,130,0.16',   '2,10,20,0.30', '120,190,230,0.10', '4,18,34,0.22', 'wave', '98,148,178,0.30',  '56,108,146,0.20',  '10,34,52,0.22', ['#5FD0E6', '#BFE9FF', '#3E8FB5']),
  ghost:  theme('60,28,82,0.20',    '10,2,20,0.38', '120,60,160,0.12',  '6,2,16,0.30',  'peak', '92,64,120,0.30',   '58,38,86,0.22',    '20,8,34,0.24',  ['#7CE0A0', '#CFFFE0', '#9B6FD0']),
  forest: theme('28,78,40,0.10',    null,           '150,220,150,0.08', '6,22,12,0.20', 'wave', '96,132,96,0.28',   '58,96,62,0.20',    '12,34,16,0.22', ['#7CE06A', '#D6FFC8', '#4A8F2A']),
  heaven: theme('255,224,150,0.10', '28,14,2,0.26', '255,236,180,0.12', '40,20,4,0.22', 'wave', '150,168,196,0.26', '104,128,164,0.18', '44,30,18,0.20', ['#FFE9A8', '#FFFFFF', '#E9B84B']),
  moon:   theme('150,180,255,0.14', '4,8,26,0.32',  '190,210,255,0.10', '4,8,28,0.26',  'peak', '120,132,164,0.28', '84,96,132,0.20',   '18,26,56,0.24', ['#BFE0FF', '#EAF6FF', '#9FC2E8']),
  jiang:  theme('70,120,130,0.14',  '4,16,18,0.30', '170,210,205,0.10', '6,18,20,0.22', 'wave', '102,136,132,0.28', '66,102,100,0.20',  '14,40,36,0.22', ['#5FD0A0', '#CFFFE8', '#3E8F7B']),
  tang:   theme('150,70,40,0.14',   '20,6,2,0.30',  '255,200,150,0.12', '34,8,2,0.24',  'wall', '140,118,92,0.30',  '102,82,60,0.22',   '34,18,8,0.24',  ['#E9B84B', '#FFE9A8', '#C8352B']),
  plain:  theme('150,120,40,0.14',  '18,12,2,0.30', '245,225,150,0.10', '26,16,2,0.22', 'wave', '128,140,90,0.28',  '92,108,62,0.20',   '26,22,8,0.22',  ['#7BC8E6', '#CDEFFF', '#E9B84B']),
  temple: theme('90,110,70,0.12',   '6,12,4,0.30',  '210,225,170,0.10', '8,16,4,0.22',  'wall', '146,130,96,0.28',  '108,92,64,0.20',   '24,18,8,0.22',  null),
})

/** The colours of the portals. A place without its own has those of the plains. */
export const PORTAL_PAL = table(
  Object.fromEntries(Object.entries(THEMES).flatMap(([tint, row]) => (row?.portal ? [[tint, row.portal]] : []))),
)
