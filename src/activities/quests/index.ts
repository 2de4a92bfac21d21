import './listeners'

/** What happens to a quest: who offers it, what counts, and what it pays. */
export * as Quests from './contents'
