export { weapon } from './held-weapon'
export { pose } from './pose'
