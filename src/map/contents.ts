export * from './atlas'
export { _cacheSizes, clearChunks } from './drawing/caches'
export * from './landmarks'
export { TILE_NAMES, TT } from './tiles'
