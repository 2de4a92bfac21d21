export { pose } from './pose'
