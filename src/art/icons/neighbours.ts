import { Art } from '../art'

/** All painters, and the one of the skill icons, which is still to come. */
export const Painters: typeof Art & { skillIcon?(id: string): HTMLCanvasElement } = Art
