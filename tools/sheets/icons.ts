import '../../src/art'
import { DATA } from '../../src/data'
import { YT } from '../../src/namespace'
import { type Picture, picture } from './sheet'

interface Named {
  id: string
  name: string
  icon: string
  color: string
}

/** The icon as large as it is painted, and as small as in lists, on the ground of a panel. */
export const icon = ({ id, name, icon: kind, color }: Named): Picture =>
  picture(name, 92, 60, (ctx) => {
    ctx.fillStyle = '#402A1A'
    ctx.fillRect(0, 0, 92, 60)
    const master = YT.Art?.icon(kind, id, color)
    if (!master) return
    ctx.drawImage(master, 2, 2)
    ctx.drawImage(master, 61, 16, 28, 28)
  })

const found = <Row>(row: Row | undefined): row is Row => row !== undefined

/** Everything that lies in a bag. */
export const items = (): Picture[] => Object.values(DATA.ITEMS).filter(found).map(icon)

/** Every piece of equipment, by tier. */
export const equipment = (): Picture[] => Object.values(DATA.EQUIPS).filter(found).map(icon)
