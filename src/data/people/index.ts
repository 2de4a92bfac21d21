export { NPC_HI, TALK } from './greetings'
export { NPCS, npc } from './people'
export { NPC_IDLE } from './small-talk'
