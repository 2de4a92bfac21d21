export type MessageType = 'level' | 'battle' | 'gain' | 'quest' | 'sys'

export interface SysMsgRecord {
  /** Milliseconds. */
  t: number
  type: MessageType
  text: string
}

export function buildToastBox(): void {}

export function buildMessageBox(): void {}

/** A short notice. */
export function toast(_text: string): void {}

/** Keeps a message without showing it. */
export function sysMsgQuiet(_type: string, text: string): SysMsgRecord {
  return { t: Date.now(), type: 'sys', text }
}

/** Keeps a message and shows it. */
export function sysMsg(type: string, text: string): SysMsgRecord {
  return sysMsgQuiet(type, text)
}

export function openSysMsgLog(): void {}
