// Quests hear of a fight before the day's tasks do.
export { Quests } from './quests'

export { Daily } from './daily'
