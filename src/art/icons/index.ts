export { hasIconKind, ICON_KINDS, icon } from './icon'
