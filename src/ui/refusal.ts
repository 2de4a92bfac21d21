import { YT } from '../namespace'
import { UI } from './ui'

/** Says why nothing happens. */
export function refuse(reason: string): void {
  YT.sfx('error')
  UI.toast(reason)
}
