export { Daily } from './daily'
export { Quests } from './quests'
