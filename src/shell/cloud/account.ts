import { UI } from '../../ui'
import { holdEntry } from './entry'
import { ask } from './plugin'
import { leaveAccount, loggedInText } from './session'
import { settings } from './settings'
import { cloud } from './state'

/** Shows the shell's login. What comes of it is told by an event. */
export function login(): void {
  ask('login').catch(() => {})
}

export function logout(): void {
  leaveAccount()
  ask('logout').catch(() => {})
}

/** Whether a game may be entered. Otherwise the player is sent to the login, and `action` waits for what comes of it. */
export function ensureLogin(action: () => void): boolean {
  if (!settings._config.gate || cloud.loggedIn) return true
  holdEntry(action)
  UI.toast('请先登录 TapTap')
  login()
  return false
}

export function titleAccountToggle(button: HTMLElement): void {
  if (!cloud.loggedIn) {
    login()
    return
  }
  const leave = () => {
    logout()
    button.textContent = loggedInText()
    UI.toast('已退出 TapTap 登录')
    // The shell's login comes back, for another account.
    login()
  }
  UI.confirm('退出 TapTap 登录后，云存档将暂停自动同步（本地存档不受影响）。确认退出？', leave, '退出')
}
