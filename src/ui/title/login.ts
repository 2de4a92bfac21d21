import { YT } from '../../namespace'

/** Whether a game may be entered now. In the app shell a player logs in first; then it goes on with `step`. */
export function mayEnter(step: () => void): boolean {
  const { cloudSave } = YT
  return !cloudSave?.active || cloudSave.ensureLogin(step)
}
