import type { HumanLook } from '../art/figures/human/look'
import { pad, store } from '../core'
import { YT } from '../namespace'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import { Game } from './game'

/** What a slot keeps of a game. */
export interface SavePayload {
  player: PlayerRecord
  /** The place in the world, in pixels. */
  px: number
  py: number
  /** Seconds played. */
  time: number
}

/** What the list of slots shows without opening the game. */
interface SlotSummary {
  name: string
  level: number
  sect: string
  map: string
  gender?: 'm' | 'f'
  look?: HumanLook | null
}

export interface SlotMeta extends Partial<SlotSummary> {
  slot: number
  exists: boolean
  time?: number
  timeText?: string
}

export interface SaveRecord {
  v: number
  /** When it was written, in milliseconds. */
  t: number
  d: SavePayload
  meta?: SlotSummary
}

export type SlotEntry = { slot: number } & SaveRecord

/** All slots in one bundle. */
export interface CloudExportBlob {
  app: string
  ver: number
  exportedAt: number
  newest: number
  count: number
  slots: SlotEntry[]
}

const KEY = 'lxy_save_'
/** Where older versions wrote. It is read while the new key holds nothing. */
const OLD_KEY = 'vemo_save_'
/** The version of the records that this game writes and reads. */
export const VER = 4
const SLOTS = 20
const APP = 'lanxiyu'

const allSlots = Array.from({ length: SLOTS }, (_, slot) => slot)

function isSlot(slot: unknown): slot is number {
  return typeof slot === 'number' && allSlots.includes(slot)
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null
}

/** Whatever a slot holds, of whichever version. */
function stored(slot: number): SaveRecord | null {
  const found = store.get(KEY + slot) ?? store.get(OLD_KEY + slot)
  return isObject(found) ? (found as SaveRecord) : null
}

/** What a slot holds, if this version can read it. */
function readable(slot: number): SaveRecord | null {
  const record = isSlot(slot) ? stored(slot) : null
  return record?.v === VER && isObject(record.d) ? record : null
}

function lookOf(player: Pick<PlayerRecord, 'sect' | 'gender' | 'equip'> | undefined): HumanLook | null {
  try {
    return player ? E.look(player) : null
  } catch {
    return null
  }
}

function summary({ player }: SavePayload): SlotSummary {
  if (!player) return { name: '未知', level: 0, sect: '', map: '' }
  const { name, lv, sect, map, gender } = player
  const said = (value: unknown) => (typeof value === 'string' ? value : '')
  return {
    name: said(name) || '无名',
    level: (typeof lv === 'number' && lv) || 1,
    sect: said(sect),
    map: said(map),
    gender: gender === 'f' ? 'f' : 'm',
    look: lookOf(player),
  }
}

/** Whether a stored summary can be shown. It may lack something, which the game then tells. */
function isSummary(meta: unknown): meta is Partial<SlotSummary> {
  if (!isObject(meta)) return false
  const { name = '', level = 1, sect = '', map = '' } = meta as Partial<SlotSummary>
  return typeof level === 'number' && [name, sect, map].every((text) => typeof text === 'string')
}

/** When a record was written, or 0 if it names no time. */
function writtenAt({ t }: SaveRecord): number {
  return typeof t === 'number' && !Number.isNaN(new Date(t).getTime()) ? t : 0
}

/** The text that stands for all that a slot holds. */
export function slotText(slot: number): string | null {
  return store.text(KEY + slot) ?? store.text(OLD_KEY + slot)
}

/** The games of a bundle that this version can play. Without a hero or a time, an entry would only empty a good slot. */
export function gamesOf(blob: unknown): SlotEntry[] {
  if (!isObject(blob)) return []
  const { app, slots } = blob as Partial<CloudExportBlob>
  return app === APP && Array.isArray(slots) ? slots.filter(isGame) : []
}

function isGame(entry: unknown): entry is SlotEntry {
  if (!isObject(entry)) return false
  const { slot, v, t, d } = entry as Partial<SlotEntry>
  return isSlot(slot) && v === VER && Number.isFinite(t) && isObject(d) && isHero(d.player)
}

/** Whatever a record lacks is mended, but a hero is more than nothing. */
function isHero(player: unknown): boolean {
  return isObject(player) && !Array.isArray(player) && Object.keys(player).length > 0
}

/** The twenty saved games of this device. Nothing is cached: each question reads the storage. */
export const Save = {
  SLOTS,
  /** What a player is told who wants one game more. */
  ALL_TAKEN: '所有档位已满，请先删除一个存档再新建。',

  /** Writes a game to a slot. One that has only been looked at stays as old as it is there, and is no news. */
  write(slot: number, data: SavePayload, isNews = true): boolean {
    if (!isSlot(slot) || !data) return false
    const before = isNews ? null : readable(slot)
    const age = before && writtenAt(before)
    const t = age || Date.now()
    const done = store.set(KEY + slot, { v: VER, t, d: data, meta: summary(data) } satisfies SaveRecord)
    if (done) {
      YT.cloudSave?.onLocalSave?.(!age)
      YT.sfx('save')
    }
    return done
  },

  read(slot: number): SavePayload | null {
    return readable(slot)?.d ?? null
  },

  clear(slot: number): void {
    store.del(KEY + slot)
    store.del(OLD_KEY + slot)
    YT.cloudSave?.onLocalSave?.()
  },

  /** Whether the game of a slot is being played: its next save writes the slot again. */
  isPlayed(slot: number): boolean {
    return slot === Game.slot && Game.player !== null && (Game.state === 'world' || Game.state === 'battle')
  },

  isFree(slot: unknown): slot is number {
    return isSlot(slot) && !Save.read(slot)
  },

  has(): boolean {
    return allSlots.some((slot) => Save.read(slot))
  },

  count(): number {
    return allSlots.filter((slot) => Save.read(slot)).length
  },

  /** The first free slot, or -1. */
  firstEmpty(): number {
    return allSlots.findIndex(Save.isFree)
  },

  /** The slot written last, or -1. */
  latest(): number {
    let newest = 0
    let latest = -1
    for (const slot of allSlots) {
      const record = readable(slot)
      const t = record ? writtenAt(record) : 0
      if (t <= newest) continue
      newest = t
      latest = slot
    }
    return latest
  },

  getMeta(slot: number): SlotMeta | null {
    if (!isSlot(slot)) return null
    const record = readable(slot)
    if (!record) return { slot, exists: false }
    const { d } = record
    const meta = isSummary(record.meta) ? { ...summary(d), ...record.meta } : summary(d)
    const gender = meta.gender ?? 'm'
    const look = meta.look ?? lookOf(d.player) ?? lookOf({ sect: meta.sect, gender, equip: {} })
    const time = writtenAt(record)
    return { ...meta, gender, look, slot, exists: true, time, timeText: time ? Save.timeText(time) : '' }
  },

  listMeta(): (SlotMeta | null)[] {
    return allSlots.map(Save.getMeta)
  },

  /** Month, day, hour and minute, as 01-05 07:03. */
  timeText(ts: number): string {
    const time = new Date(ts)
    const [month, day, hour, minute] = [time.getMonth() + 1, time.getDate(), time.getHours(), time.getMinutes()]
    return `${pad(month, 2)}-${pad(day, 2)} ${pad(hour, 2)}:${pad(minute, 2)}`
  },

  slots(): (SaveRecord | null)[] {
    return allSlots.map(stored)
  },

  exportAll(): CloudExportBlob {
    const slots = allSlots.flatMap((slot) => {
      const record = stored(slot)
      return record ? { slot, v: record.v, t: record.t, d: record.d, meta: record.meta } : []
    })
    const newest = Math.max(0, ...slots.map(writtenAt))
    return { app: APP, ver: 1, exportedAt: Date.now(), newest, count: slots.length, slots }
  },

  /** Writes the games of a bundle over the slots it names. How many were written. */
  importAll(blob: unknown): number {
    return gamesOf(blob).filter(({ slot, v, t, d, meta }) => store.set(KEY + slot, { v, t, d, meta })).length
  },
}
export type Save = typeof Save

YT.Save = Save
