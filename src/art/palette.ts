export { TILE } from '../core'

/** The fifteen colours that painters share. */
export const PAL = {
  ink: '#2A2118',
  ink2: '#4A3C2C',
  skin: '#F6D9B8',
  skin2: '#E7BE93',
  gold: '#E9B84B',
  gold2: '#B8862A',
  red: '#C8352B',
  red2: '#8E2018',
  jade: '#5FB49C',
  blue: '#3E7FB5',
  water: '#4FA3C7',
  wood: '#8B5E3C',
  stone: '#9A9A92',
  cloud: '#F3EAD6',
  white: '#FBF6EA',
}
