export { hasIconKind, ICON_KINDS, icon } from './icon'
export * from './skills/skill-icon'
