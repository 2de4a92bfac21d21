import { UI } from '../../ui'
import { compare } from './comparing'
import { holdEntry, limitWait } from './entry'
import { ask } from './plugin'
import { settings } from './settings'
import { cloud } from './state'
import { dropTalk } from './talk'

/** Shows the shell's login. What comes of it is told by an event. */
export function login(): void {
  ask('login').catch(() => {})
}

export function logout(): void {
  changeLogin(false)
  ask('logout').catch(() => {})
}

/** Another account has another cloud: once it is there, the phone has to find out which of them is newer. */
export function changeLogin(loggedIn: boolean): void {
  cloud.loggedIn = loggedIn
  if (settings._titleBtn) settings._titleBtn.textContent = loggedInText()
  cloud.refreshPanel()
  dropTalk()
  limitWait()
  compare()
}

/** Asks the shell whether the player is logged in. No answer means no. */
export async function askWhetherLoggedIn(): Promise<void> {
  const before = cloud.loggedIn
  const answer = (await ask('state').catch(() => null)) as { loggedIn?: boolean } | null
  const now = answer?.loggedIn === true
  // A login or logout meanwhile knows better.
  if (now !== before && cloud.loggedIn === before) changeLogin(now)
}

/** Whether a game may be entered. Otherwise the player is sent to the login, and `action` waits for what comes of it. */
export function ensureLogin(action: () => void): boolean {
  if (!settings._config.gate || cloud.loggedIn) return true
  holdEntry(action)
  UI.toast('请先登录 TapTap')
  login()
  return false
}

/** What the title's account button would do. */
export function loggedInText(): string {
  return cloud.loggedIn ? '退出登录' : '登录 TapTap'
}

export function titleAccountToggle(button: HTMLElement): void {
  const leave = () => {
    logout()
    button.textContent = loggedInText()
    UI.toast('已退出 TapTap 登录')
    // The shell's login comes back, for another account.
    login()
  }
  if (!cloud.loggedIn) login()
  else UI.confirm('退出 TapTap 登录后，云存档将暂停自动同步（本地存档不受影响）。确认退出？', leave, '退出')
}
