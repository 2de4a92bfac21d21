import { display } from '../display'
import { bindJoystick } from './joystick'
import { bindKeys } from './keys'

export { bindToolboxKey, readKeys } from './keys'

export function bindInput(): void {
  bindKeys()
  if (display.canvas) bindJoystick(display.canvas)
}
