// First: quests hear of a fight before the day's tasks do.
import './quests'

export { Daily } from './daily'
export { Quests } from './quests'
