export { obj } from './sprites'
export * from './street'
export * from './trees'
export * from './undergrowth'
