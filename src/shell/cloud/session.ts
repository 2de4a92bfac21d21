import { compareAnew } from './comparing'
import { limitWait } from './entry'
import { ask } from './plugin'
import { settings } from './settings'
import { cloud } from './state'
import { dropTalk } from './taking-in'

/** What the title's account button would do. */
export function loggedInText(): string {
  return cloud.loggedIn ? '退出登录' : '登录 TapTap'
}

/** The player has logged in: now the phone and the cloud have to find out which of them is newer. */
export function enterAccount(): void {
  cloud.loggedIn = true
  showAccount()
  limitWait()
  compareAnew()
}

export function leaveAccount(): void {
  cloud.loggedIn = false
  cloud.isCompared = false
  // What is still under way belongs to this account.
  if (cloud.exchange) cloud.exchange.answer = () => {}
  dropTalk()
  showAccount()
}

function showAccount(): void {
  if (settings._titleBtn) settings._titleBtn.textContent = loggedInText()
  cloud.refreshPanel()
}

/** Asks the shell whether the player is logged in. No answer means no. */
export async function askWhetherLoggedIn(): Promise<void> {
  const before = cloud.loggedIn
  const answer = (await ask('state').catch(() => null)) as { loggedIn?: boolean } | null
  const now = answer?.loggedIn === true
  // A login or logout meanwhile knows better.
  if (now === before || cloud.loggedIn !== before) return
  if (now) enterAccount()
  else leaveAccount()
}
