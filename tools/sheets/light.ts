/*
 * Lays each texture in YT.Art.MAT over the same brown square for comparison; without YT.Art the
 * sheet is empty.
 */
import '../../src/art'
import { YT } from '../../src/namespace'
import { type Picture, picture } from './sheet'

/** The texture of each material. */
export const materials = (): Picture[] =>
  Object.keys(YT.Art?.MAT ?? {}).map((name) =>
    picture(name, 120, 120, (ctx) => {
      ctx.fillStyle = '#8B7A5C'
      ctx.fillRect(0, 0, 120, 120)
      YT.Art?.material(ctx, name, 0, 0, 120, 120, '#8B7A5C')
    }),
  )
