// First: quests hear of a fight before the day's tasks do.
import './quests'

export { Daily } from './daily'
export { FEST_DATA, Fest } from './festivals'
export { Quests } from './quests'
