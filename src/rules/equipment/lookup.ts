import { findEquip } from '../bag'
import type { EquipInstance, PlayerRecord } from '../records'
import { normInst } from './instances'

/** The piece with this uid, in the bag or worn. */
export function pieceByUid(p: PlayerRecord, uid: string): EquipInstance | null {
  return normInst(findEquip(p, uid)?.entry)
}
