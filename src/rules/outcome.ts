/** Why an operation was refused. A refused operation has changed nothing. */
export interface Refusal {
  ok: false
  reason: string
  /** What is needed or what it costs, where the reason leaves that open. */
  need?: number
  cost?: number
  cap?: number
}

export type Outcome<Done = object> = ({ ok: true } & Done) | Refusal

export function refuse(reason: string, more: Omit<Refusal, 'ok' | 'reason'> = {}): Refusal {
  return { ok: false, reason, ...more }
}
