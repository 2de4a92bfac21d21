/*
 * Importing this module also puts the battle class on the shared namespace.
 */
import { YT } from '../namespace'
import { Battle } from './battle'

YT.Battle = Battle

export { Battle }
