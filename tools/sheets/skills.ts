import { Art } from '../../src/art'
import '../../src/data'
import { SECTS } from '../../src/data/sects'
import { HERO_PASSIVES, PASSIVE_DEFS, SKILLS } from '../../src/data/skills'
import { type Picture, picture } from './sheet'

/** Icons on the ground of a panel: enlarged, and beside that as the battle, the panels, its list and a scroll show them. */
const icons = (ids: string[]): Picture[] =>
  ids.map((id) =>
    picture(`${SKILLS[id]?.name ?? ''} ${id}`, 236, 188, (ctx) => {
      ctx.fillStyle = '#2A1B12'
      ctx.fillRect(0, 0, 236, 188)
      ctx.drawImage(Art.skillIcon(id, 168), 4, 10)
      let y = 4
      for (const size of [56, 52, 44, 26]) {
        ctx.drawImage(Art.skillIcon(id, size), 176, y)
        y += size + 1
      }
    }),
  )

export const sects = (): Picture[] => icons(SECTS.flatMap((sect) => sect.skills))

/** The skills of all fighters, and one that nobody knows. */
export const common = (): Picture[] =>
  icons([...Object.keys(SKILLS).filter((id) => SKILLS[id]?.lv === 0 && !PASSIVE_DEFS[id]), 'unknown'])

export const passives = (): Picture[] => icons([...Object.keys(PASSIVE_DEFS), ...HERO_PASSIVES])
