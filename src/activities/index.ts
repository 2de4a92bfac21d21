export { Quests } from './quests'
