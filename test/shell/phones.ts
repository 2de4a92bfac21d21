import { vi } from 'vitest'
import type { CloudEvent } from '../../src/shell/cloud/plugin'
import { holdGame } from '../harness'
import { hero } from '../rules/characters'

/** What a player is asked whose phone lacks some of what the cloud has, and the other way round. */
export const OLDER = '云端存档比本地旧，覆盖会丢失较新进度。确认仍要恢复？'
export const AHEAD = '云端存档较新，但本机也有未同步的进度，恢复会将其覆盖。确认恢复？'

/** What all phones share: the time, and what the cloud keeps for each account. */
export interface Cloud {
  now: number
  texts: Record<string, string>
  /** The timers of the phones that lie open. */
  timers: Set<(ms: number) => void>
}

export function newCloud(): Cloud {
  return { now: Date.UTC(2026, 4, 4, 8), texts: {}, timers: new Set() }
}

/** Time passes for all phones, a few seconds after the others. */
function pass(cloud: Cloud, ms: number): void {
  for (let left = ms; left > 0; left -= 30000) {
    const step = Math.min(left, 30000)
    cloud.now += step
    for (const run of cloud.timers) run(step)
  }
}

/** What comes of an hour on another phone, which has these heroes, each at a level, the first in the first slot. */
export function pack({ now, texts }: Cloud, levels: Record<string, number>): string {
  const { cloud = '云', played = {} } = JSON.parse(texts.阿岚 || '{}')
  const slots = Object.entries(levels).map(([name, lv], slot) => {
    return { slot, v: 4, t: now, d: { player: hero({ name, lv }), px: 800, py: 700, time: 0 } }
  })
  const seconds = { ...played, elsewhere: (played.elsewhere ?? 0) + 3600 }
  return JSON.stringify({ app: 'lanxiyu', cloud, played: seconds, newest: now, slots })
}

/** A phone: what it has stored and its login outlive the game's page. */
export interface Phone {
  cloud: Cloud
  stored: Map<string, string>
  account: string | null
  /** The account to which the player logs in; null if he closes the login instead. */
  player: string | null
  isOnline: boolean
  /** By how many milliseconds its clock is behind. */
  lag: number
  /** There is no room for another game, only for small things, and for what is there already unless it grows long. */
  isFull: boolean
}

export function newPhone(cloud: Cloud, over: Partial<Phone> = {}): Phone {
  return { cloud, stored: new Map(), account: null, player: '阿岚', isOnline: true, lag: 0, isFull: false, ...over }
}

/** The shell around the page. It answers at once, unless `held` keeps the answers back. */
function shellOf(phone: Phone) {
  const { texts } = phone.cloud
  const shell = { calls: [] as string[], held: null as (() => void)[] | null, tell: (_event: CloudEvent) => {} }
  const answer = (type: CloudEvent['type'], act: (account: string) => Partial<CloudEvent>) => {
    shell.calls.push(type)
    const send = () => {
      const { isOnline, account } = phone
      const fault = isOnline ? 'error 300001' : 'error 400006'
      shell.tell(isOnline && account ? { type, ok: true, ...act(account) } : { type, ok: false, msg: fault })
    }
    if (shell.held) shell.held.push(send)
    else send()
  }
  const plugin = {
    addListener(_: string, handler: typeof shell.tell) {
      shell.tell = handler
    },
    state: () => ({ loggedIn: phone.account !== null }),
    login() {
      phone.account = phone.player
      shell.tell({ type: 'login', ok: phone.account !== null })
    },
    logout() {
      phone.account = null
    },
    upload: ({ blob }: { blob: string }) =>
      answer('upload', (account) => {
        texts[account] = blob
        return {}
      }),
    download: () => answer('download', (account) => ({ found: account in texts, blob: texts[account] })),
  }
  return Object.assign(shell, { plugin })
}

function storageOf(phone: Phone) {
  const { stored } = phone
  return {
    getItem: (key: string) => stored.get(key) ?? null,
    removeItem: (key: string) => stored.delete(key),
    setItem(key: string, text: string) {
      if (phone.isFull && text.length > (stored.has(key) ? 2000 : 500)) throw new Error('full')
      stored.set(key, text)
    },
  }
}

/** Starts the game on a phone. */
export async function open(phone: Phone) {
  const { cloud } = phone
  const shell = shellOf(phone)
  const start = cloud.now
  const game = await holdGame({
    before(window) {
      Object.defineProperty(window, 'localStorage', { value: storageOf(phone) })
      Object.assign(window, { YT: { nativeBridge: { cloudSave: shell.plugin } } })
      window.Date.now = () => cloud.now - phone.lag
      window.performance.now = () => cloud.now - start
      // Offline it warns every minute, which a browser under test takes its time to pass on.
      window.console.warn = () => {}
    },
  })
  const { window, YT } = game
  const { document } = window
  const told: string[] = []
  Object.assign(YT.UI ?? {}, { toast: (text: string) => told.push(text) })
  cloud.timers.add(game.wait)
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false)
  const show = (isShown: boolean) => {
    hidden.mockReturnValue(!isShown)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  const wait = (ms: number) => pass(cloud, ms)
  /** Saves a hero, new or known, at a level. */
  const save = (name: string, lv: number) => {
    const { Save } = YT
    const known = Save?.listMeta().find((meta) => meta?.name === name)
    Save?.write(known?.slot ?? Save.firstEmpty(), { player: hero({ name, lv }), px: 800, py: 700, time: 0 })
  }
  return {
    ...game,
    shell,
    save,
    told,
    wait,
    /** What the title and the panel would do. */
    act(name: 'login' | 'logout' | 'uploadNow' | 'restoreNow') {
      const { cloudSave } = YT
      if (cloudSave?.active) cloudSave[name]()
    },
    question: () => document.querySelector('.confirm-text')?.textContent,
    press(text: string) {
      const button = [...document.querySelectorAll('button')].findLast((one) => one.textContent === text)
      if (!button) throw new Error(`no button "${text}"`)
      button.click()
    },
    /** Brings a hero to a level, and gives the upload its time. */
    play(name: string, lv: number) {
      wait(60000)
      save(name, lv)
      wait(10000)
    },
    /** The phone sleeps for an hour, with the game open. */
    putAway() {
      show(false)
      cloud.timers.delete(game.wait)
      wait(3600000)
      cloud.timers.add(game.wait)
    },
    takeUp() {
      if (document.hidden) show(true)
      else window.dispatchEvent(new Event('pointerdown'))
      wait(1000)
    },
    close() {
      cloud.timers.delete(game.wait)
      window.frameElement?.remove()
    },
  }
}

/** A phone whose player is logged in, while the cloud is still empty. */
export async function openMember() {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.act('login')
  return { cloud, phone, page }
}

/** The heroes of a phone or a bundle, each with his level. */
export function heroes(of: Phone | string | undefined): Record<string, number> {
  const games =
    typeof of === 'object'
      ? [...of.stored].flatMap(([key, text]) => (key.startsWith('lxy_save_') ? JSON.parse(text) : []))
      : JSON.parse(of ?? '{"slots":[]}').slots
  return Object.fromEntries(games.map(({ d: { player } }: ReturnType<typeof JSON.parse>) => [player.name, player.lv]))
}
