import { shade, type Table, table } from '../../core'

/** The colours of a building. */
export interface Palette {
  wall: string
  /** The front wall of an inn. */
  wall2: string
  /** The roof behind, which shows its thickness. */
  roofTop: string
  /** The roof in front, from the ridge (A) to the eaves (C). */
  roofA: string
  roofB: string
  roofC: string
  /** The outline of the roof. */
  roofStroke: string
  ridge: string
  tile: string
  /** The round ends of the tiles. */
  roofBase: string
  /** Posts, and the frames of the windows. */
  pillar: string
  /** The foot of the wall. */
  sideSkirt: string
  /** The beam under the eaves, and the frame of the door. */
  eave: string
  /** The rings and the line on the door. */
  trim: string
}

const palette = (
  wall: string,
  wall2: string,
  roofTop: string,
  roofA: string,
  roofB: string,
  roofC: string,
  roofStroke: string,
  ridge: string,
  tile: string,
  roofBase: string,
  pillar: string,
  sideSkirt: string,
  eave: string,
  trim: string,
): Palette => ({
  wall,
  wall2,
  roofTop,
  roofA,
  roofB,
  roofC,
  roofStroke,
  ridge,
  tile,
  roofBase,
  pillar,
  sideSkirt,
  eave,
  trim,
})

// biome-ignore format: a table
const architecture = {
  //                wall       wall2      roofTop    roofA      roofB      roofC      roofStroke ridge      tile       roofBase   pillar     sideSkirt  eave       trim
  generic:  palette('#F1E7D2', '#EBD9B4', '#7A7A86', '#5B5B68', '#4A4A52', '#38383F', '#2E2E36', '#6A6A74', '#6A6A74', '#3E3E48', '#8B3A2E', '#8E8C86', '#93392C', '#E9B84B'),
  jiangnan: palette('#F4F1E8', '#E7E2D2', '#4A4E55', '#3A3D42', '#303338', '#23262B', '#1A1C20', '#3A3D42', '#454A52', '#2A2D33', '#5A4636', '#9A958A', '#6E4A3A', '#C8A24A'),
  tang:     palette('#B23A2E', '#9E3326', '#D4A850', '#C9A24B', '#A8842F', '#8A6A2E', '#5E481E', '#D4A850', '#B89040', '#7A5E26', '#6E1F16', '#8A5A30', '#7A2A1E', '#F0D27A'),
  dragon:   palette('#2E7D7A', '#266966', '#3E7FB5', '#2E6FA8', '#255C8C', '#1E4A75', '#14304E', '#3E7FB5', '#356A9C', '#1C3E5E', '#1A4A55', '#234E4C', '#1E5A8A', '#9FE8FF'),
  ghost:    palette('#4A3A5E', '#3E3150', '#3A3050', '#2E2440', '#241C34', '#1A1428', '#100C1C', '#3A3050', '#322A48', '#1C1430', '#2A3A4A', '#2A2238', '#2E6A5A', '#7FE0C8'),
  heaven:   palette('#EFE6CF', '#E2D6B6', '#E9C84B', '#E9C84B', '#C8A23E', '#B8862A', '#7A5E1E', '#E9C84B', '#D2AC40', '#9A7A22', '#8A5A2E', '#C8B68A', '#C0392B', '#FFF0C0'),
  moon:     palette('#E6EDF5', '#D6E0EC', '#AEC2DC', '#9FB6D6', '#86A0C6', '#6A82A8', '#46566E', '#AEC2DC', '#92A8C8', '#6A82A8', '#7A8AA8', '#C2CCDE', '#7E90B0', '#EAF2FF'),
  temple:   palette('#D8C27A', '#C8AE66', '#5E8A6E', '#4E7A6A', '#3E6454', '#2E5A4A', '#1E3C32', '#5E8A6E', '#4A7464', '#2E5444', '#8A5A2E', '#B89A52', '#9E3326', '#F0D27A'),
}

/** The palettes of the cities and realms. */
export const ARCH: Table<Palette> = table(architecture)

/** A palette in one of three tones: 0 is darker, 1 as listed, 2 lighter. Unknown names get the plain one. */
export function toned(arch: string, tone: number): Palette {
  const plain = ARCH[arch] ?? architecture.generic
  const colors = { ...plain }
  let part: keyof Palette
  for (part in colors) colors[part] = shade(plain[part], (tone - 1) * 0.07)
  return colors
}
