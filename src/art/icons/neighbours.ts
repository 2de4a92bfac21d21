import { Art } from '../art'

/** What other chapters of the art offer, once they stand. */
interface Coming {
  drawWeapon?(ctx: CanvasRenderingContext2D, type: string, s: number, tint?: string, tier?: number): void
  skillIcon?(id: string): HTMLCanvasElement
}

export const Painters: typeof Art & Coming = Art
