export { HATS } from './hats'
export { head } from './head'
export { weapon } from './held-weapon'
export { pose } from './pose'
