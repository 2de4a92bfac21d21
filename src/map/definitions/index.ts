import { table } from '../../core'
import type { MapId } from '../../data/words'
import { changan } from './changan'
import { dayanta } from './dayanta'
import type { MapDefinition } from './definition'
import { difu } from './difu'
import { donghai } from './donghai'
import { guixu } from './guixu'
import { guojing } from './guojing'
import { huaguo } from './huaguo'
import { jianye } from './jianye'
import { kunlun } from './kunlun'
import { longgong } from './longgong'
import { tiangong } from './tiangong'
import { yuegong } from './yuegong'

const maps: { [map in MapId]: MapDefinition } = {
  jianye,
  changan,
  donghai,
  guojing,
  huaguo,
  longgong,
  difu,
  tiangong,
  yuegong,
  dayanta,
  kunlun,
  guixu,
}

/** All maps by their id. Lists show them in this order, and the autopilot prefers the earlier of two equal ways. */
export const MAPDEFS = table(maps)
