// First: quests hear of a fight before the day's tasks do.
import './quests'

export { Ach } from './achievements'
export { Daily } from './daily'
export { FEST_DATA, Fest } from './festivals'
export { Tutorial } from './guide'
export { Quests } from './quests'
export { Tower } from './tower'
