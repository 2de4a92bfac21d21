export { Ach } from './achievements'
export { Tutorial } from './guide'
export { Quests } from './quests'
export { Tower } from './tower'
