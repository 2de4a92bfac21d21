import { type Table, table } from '../core'
import { bagAdd } from './bag'
import { E } from './e'
import { giftDigest } from './gift-digest'
import { GIFTS, type RedeemEntry } from './gift-list'
import { gainExp } from './levels'
import { type Outcome, refuse } from './outcome'
import { newPet } from './pets/pets'
import { addPet } from './pets/team'
import type { PlayerRecord } from './records'

export type { RedeemEntry }

interface GiftCodes {
  salt: string
  /** The digest of each gift's code, in the order of the gifts. */
  digests: string[]
}

// `npm run gift-codes` writes the file. A build without it accepts no code.
const files = import.meta.glob<GiftCodes>('/gift-codes.json', { eager: true, import: 'default' })
const codes = Object.values(files)[0] ?? { salt: '', digests: [] }

export const REDEEM_SALT = codes.salt
/** The gifts by the digest of their code. */
export const REDEEM_CODES: Table<RedeemEntry> = table(
  Object.fromEntries(codes.digests.flatMap((digest, i) => (GIFTS[i] ? [[digest, GIFTS[i]]] : []))),
)

/** The digest of a code in capitals. */
export function redeemKey(code: string): string {
  return giftDigest(E.REDEEM_SALT + code)
}

/** Pays a gift, once for each character. */
export function redeemCode(p: PlayerRecord, typed: unknown): Outcome<{ reward: RedeemEntry }> {
  const code = String(typed ?? '')
    .trim()
    .toUpperCase()
  if (!/^[A-Z0-9]{6,12}$/.test(code)) return refuse('bad-code')
  const key = redeemKey(code)
  const reward = E.REDEEM_CODES[key]
  if (!reward) return refuse('bad-code')
  if (p.redeemed?.[key]) return refuse('already')
  if (reward.until && isPast(reward.until)) return refuse('expired')
  p.money += reward.money ?? 0
  if (reward.exp) gainExp(p, reward.exp)
  for (const { id, n } of reward.items ?? []) bagAdd(p, id, n)
  if (reward.pet) addPet(p, newPet(reward.pet.id, reward.pet.lv ?? 1, p))
  p.redeemed ??= {}
  p.redeemed[key] = Date.now()
  return { ok: true, reward }
}

/** Whether the day is over, by the device's clock. */
function isPast(day: string): boolean {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number)
  return Date.now() >= new Date(year, month - 1, date + 1).getTime()
}
