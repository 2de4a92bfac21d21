import { root } from '../shell/modal'
import { buildCreation } from './creation'
import { buildMenu } from './menu'
import './title.css'

export { showCreate } from './creation'
export { refreshTitle } from './menu'

/** The screens that lead into the world. */
export function buildScreens(): void {
  root().append(buildMenu(), buildCreation())
}
