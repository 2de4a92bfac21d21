import { YT } from '../../namespace'
import { ensureLogin, loggedInText, login, logout, titleAccountToggle } from './account'
import { resolve } from './bundles'
import { restoreNow, uploadNow } from './by-hand'
import { openPanel } from './panel'
import { onLocalSave } from './rounds'
import { settings } from './settings'
import { openCloud } from './start'

/** Saved games that follow the player's account. The phone app's shell keeps them; in a plain browser there are none. */
const members = {
  resolve,
  login,
  logout,
  ensureLogin,
  uploadNow,
  restoreNow,
  onLocalSave,
  loggedInText,
  titleAccountToggle,
  openPanel,
}

export type ActiveCloudSave = typeof settings & typeof members

/** Whoever calls another member asks for `active` first. */
export type CloudSave = ActiveCloudSave | { active: false; onLocalSave?: undefined }

// The title asks for it when it is built.
YT.cloudSave = YT.nativeBridge?.cloudSave ? Object.assign(settings, members) : { active: false }

/** Begins to keep both sides equal, once the game has started. */
export function startCloudSave(): void {
  const plugin = YT.nativeBridge?.cloudSave
  if (plugin) openCloud(plugin)
}
