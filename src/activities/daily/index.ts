import './listeners'

/** What can be done again and again: ghost hunts, the sect's tasks and bounties. */
export * as Daily from './contents'
