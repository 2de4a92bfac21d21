import { YT } from '../../namespace'

/**
 * The cloud, as the phone app's shell offers it: a login, and one text that is kept for each account. Each call may throw or
 * reject. What comes of it is told by an event; only `state` answers itself.
 */
export interface CloudPlugin {
  /** The event is the first argument that carries a type. */
  addListener?(event: 'cloudEvent', handler: (a: unknown, b?: unknown) => void): unknown
  /** The shell keeps a login while the game is closed. */
  state?(args: object): { loggedIn: boolean } | Promise<{ loggedIn: boolean }>
  login?(args: object): unknown
  logout?(args: object): unknown
  download?(args: object): unknown
  /** `blob` is the text to keep; `extra` tells of its age and size without opening it. */
  upload?(args: { blob: string; extra: string }): unknown
}

export interface CloudEvent {
  type: 'login' | 'state' | 'upload' | 'download'
  ok?: boolean
  /** Why it failed; a code may stand somewhere in it. */
  msg?: unknown
  /** Of a `state` event: what is wrong with the service. */
  code?: number
  /** Whether there was something to download, and what. */
  found?: boolean
  blob?: unknown
}

type Operation = Exclude<keyof CloudPlugin, 'addListener'>

/** Calls an operation of the shell. One that isn't offered fails like any other. */
export async function ask(operation: Operation, args: object = {}): Promise<unknown> {
  const plugin = YT.nativeBridge?.cloudSave as { [name in Operation]?: (args: object) => unknown } | undefined
  if (!plugin?.[operation]) throw new Error()
  return plugin[operation](args)
}

// biome-ignore format: a table
const REASONS: [codes: RegExp, text: string][] = [
  [/300001/,        '请先登录 TapTap'],
  [/300002/,        '云服务暂不可用'],
  [/400001|400007/, '操作太频繁，稍后再试'],
  [/400004|400005/, '云端空间不足'],
  [/400006/,        '网络超时，稍后再试'],
]

/** What the player is told of a failure. */
export function friendly(msg: unknown): string {
  const text = String(msg ?? '')
  return REASONS.find(([codes]) => codes.test(text))?.[1] ?? (text || '未知错误')
}
