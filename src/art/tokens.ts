import { PAL } from './palette'

/** Parameters of a material's texture. */
export interface Texture {
  /** Alpha. */
  a: number
  /** Number of lines or spots. */
  n?: number
  /** Direction of the grain. */
  dir?: 'h' | 'v'
  /** Width of the highlight band, as a share of the area's width. */
  band?: number
  /** Alpha of a translucent overlay. */
  ov?: number
}

export interface MaterialPreset {
  /** How much lighter the lit end is, and how much darker the shaded one. */
  hi: number
  lo: number
  gloss: number
  tex?: Texture
}

/** The colours of a place where a battle is fought. */
export interface EnvTheme {
  /** Top, middle and bottom. */
  sky: [string, string, string]
  /** Light and dark. */
  ground: [string, string]
  /** The particles in the air, and their radius. */
  amb: string
  ambR: number
}

type Material = 'cloth' | 'skin' | 'wood' | 'stone' | 'metal' | 'jade' | 'water' | 'boss'

// biome-ignore format: a table
const env = {
  field:    { sky: ['#7FC0E8', '#BFE0F0', '#7FA860'], ground: ['#8FBF64', '#4E7A38'], amb: '#CDE8A0', ambR: 1.8 },
  city:     { sky: ['#7FA8C8', '#B8C8D0', '#9A9080'], ground: ['#A8A090', '#7A7264'], amb: '#FFE6A0', ambR: 1.8 },
  mountain: { sky: ['#2E3A52', '#6A6A7A', '#3E4A38'], ground: ['#4E5A42', '#2E3626'], amb: '#FF7A3A', ambR: 2.4 },
  sea:      { sky: ['#16607E', '#3FA7C4', '#8FE0E6'], ground: ['#2E8FA8', '#16566E'], amb: '#BFEFFF', ambR: 2.0 },
  ghost:    { sky: ['#241042', '#4A2A66', '#7A3C8E'], ground: ['#3A2A52', '#1E1230'], amb: '#C79BFF', ambR: 2.2 },
  forest:   { sky: ['#3E6E4A', '#7FB070', '#C4E0A0'], ground: ['#4E7A38', '#2E4A28'], amb: '#D8FFA0', ambR: 1.8 },
  heaven:   { sky: ['#F2DCA0', '#FBEAC8', '#FFF6E0'], ground: ['#E8D2A0', '#C8A86A'], amb: '#FFE9A0', ambR: 2.2 },
  moon:     { sky: ['#101E3A', '#2E3E66', '#5A6E92'], ground: ['#3A4A66', '#22304A'], amb: '#DCEBFF', ambR: 1.8 },
} satisfies { [theme: string]: EnvTheme }

// biome-ignore format: a table
const materials: { [name in Material]: MaterialPreset } = {
  cloth: { hi: 0.42, lo: -0.48, gloss: 0.06, tex: { a: 0.30, n: 7 } },
  skin:  { hi: 0.30, lo: -0.34, gloss: 0.10 },
  wood:  { hi: 0.36, lo: -0.50, gloss: 0.08, tex: { a: 0.30, n: 6, dir: 'h' } },
  stone: { hi: 0.30, lo: -0.44, gloss: 0.03, tex: { a: 0.32, n: 14 } },
  metal: { hi: 0.66, lo: -0.60, gloss: 0.28, tex: { a: 0.24, n: 5, band: 0.18 } },
  jade:  { hi: 0.50, lo: -0.40, gloss: 0.22, tex: { a: 0.26, ov: 0.22 } },
  water: { hi: 0.35, lo: -0.45, gloss: 0.30, tex: { a: 0.32, n: 5, ov: 0.14 } },
  boss:  { hi: 0.52, lo: -0.58, gloss: 0.14 },
}

/** The values that all painters share, so that every picture stands in one light. */
export const TOK = {
  /** Towards the light: from the upper left. */
  light: { dx: -0.6, dy: -0.8 },
  /** Light on the lit edge of a shape. The width is that at scale 1. */
  rim: { color: '#FFEFCB', alpha: 0.42, w: 1.6 },
  outline: {
    major: 2.4,
    mid: 1.6,
    fine: 1.0,
    join: 'round' as CanvasLineJoin,
    cap: 'round' as CanvasLineCap,
    color: PAL.ink,
  },
  alpha: {
    /** The soft shadow at the feet of figures. */
    contactShadow: 0.3,
    /** The flat shadow under objects. */
    objectShadow: 0.2,
    glow: 0.85,
    far: 0.45,
    ambient: 0.6,
  },
  /** Channels of a colour, to be completed with an alpha. */
  shadow: { ink: '20,14,8' },
  elements: { metal: '#FFD24A', wood: '#8FC24A', water: '#4FA8E0', fire: '#FF6A4A', earth: '#C8A05A' },
  env,
  /** The glow of a spell in the making. */
  cast: { glow: '#FFEDB8', alpha: 0.6, radius: 9 },
  /** The colours of the battle's display. */
  ui: {
    allyName: '#BFFFD8',
    enemyName: '#FFD8C8',
    hpAlly: '#4FD07A',
    hpAllyLow: '#E8C04A',
    hpEnemy: '#D84A3A',
    /** The health just lost. */
    hpGhost: '#F2E6C8',
    hpText: '#FFF6E0',
    mp: '#4FA8E0',
    stBuff: '#7FE0A0',
    stPoison: '#8FC24A',
    stSeal: '#C8A0FF',
    stSleep: '#9FB8E8',
    stDebuff: '#C87070',
    stTurn: '#FFE9A8',
    bannerTip: '#FFE9A8',
    turnNum: '#F3EAD6',
    bossBadge: '#FF9A6A',
    nightBadge: '#9FD8FF',
    selectRing: '#FFD75A',
    actArrow: '#FFD24A',
  },
  materials,
}

/** The materials under their second name. */
export const MAT = TOK.materials
