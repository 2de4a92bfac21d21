export { FEST_DATA, Fest } from './festivals'
export { Quests } from './quests'
