import { emit } from '../../core'
import { UI } from '../../ui'
import { noteLogin } from './memory'
import { isAsking } from './notes'
import { ask } from './plugin'

declare module '../../core/events' {
  interface GameEvents {
    /** The player has logged in or out. Another account has another cloud. */
    'cloud:login': undefined
  }
}

/** The members of `YT.cloudSave` that may change; its chapters read them here. */
export const settings = {
  active: true as const,
  /** Milliseconds from a save to its upload, and whether games are entered only after a login. */
  _config: { gap: 10000, gate: true },
  /** The account button of the title, whose label follows the login. */
  _titleBtn: null as HTMLElement | null,
}

let isIn = false

export function isLoggedIn(): boolean {
  return isIn
}

/** Shows the shell's login. What comes of it is told by an event, unless the game is ended before. */
export function login(): void {
  noteLogin()
  ask('login').catch(() => {})
}

export function logout(): void {
  changeLogin(false)
  ask('logout').catch(() => {})
}

export function changeLogin(loggedIn: boolean): void {
  isIn = loggedIn
  if (settings._titleBtn) settings._titleBtn.textContent = loggedInText()
  clearTimeout(timer)
  if (held) timer = setTimeout(() => isAsking() || releaseEntry(), PATIENCE)
  emit('cloud:login', undefined)
}

/** Asks the shell whether the player is logged in. No answer means no. */
export async function askWhetherLoggedIn(): Promise<void> {
  const before = isIn
  const answer = (await ask('state').catch(() => null)) as { loggedIn?: boolean } | null
  const now = answer?.loggedIn === true
  // A login or logout meanwhile knows better.
  if (now !== before && isIn === before) changeLogin(now)
}

/** What the title's account button would do. */
export function loggedInText(): string {
  return isIn ? '退出登录' : '登录 TapTap'
}

export function titleAccountToggle(button: HTMLElement): void {
  const leave = () => {
    logout()
    button.textContent = loggedInText()
    UI.toast('已退出 TapTap 登录')
    // The shell's login comes back, for another account.
    login()
  }
  if (!isIn) login()
  else UI.confirm('退出 TapTap 登录后，云存档将暂停自动同步（本地存档不受影响）。确认退出？', leave, '退出')
}

/** How long the cloud may keep a player waiting after his login, in milliseconds. */
const PATIENCE = 20000

/** What the player wanted to enter when he was sent to the login. */
let held: (() => void) | null = null
let timer: ReturnType<typeof setTimeout> | undefined

/** Whether a game may be entered. Otherwise the player is sent to the login, and `action` waits for what comes of it. */
export function ensureLogin(action: () => void): boolean {
  // What he wanted before would lead him away from what he does now.
  held = null
  if (!settings._config.gate || isIn) return true
  held = action
  UI.toast('请先登录 TapTap')
  login()
  return false
}

export function releaseEntry(): void {
  const action = held
  held = null
  action?.()
}
