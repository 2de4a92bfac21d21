export { obj } from './sprites'
export * from './street'
