export { Creature } from './names'
export { creature, drawCreatureBase } from './painter'
export { CREATURE_M, measureCreature, petAvatar, petAvatarFrame } from './portrait'
