// Has the autopilot play the whole story with a new hero of a sect, and prints how it went: npm run story -- putuo
import { openGamePage } from './game-page.mjs'
import { playStory } from './play-story.mjs'

const [sect = 'datang'] = process.argv.slice(2)
// Where the processor plays the GPU, thousands of frames would take minutes more.
const { page, close } = await openGamePage({ viewport: { width: 540, height: 960 } }, { lxy_gl: '0' })
const sects = await page.evaluate(() => YT.DATA.SECTS.map(({ id }) => id))
if (!sects.includes(sect)) {
  console.error(`There is no sect ${sect}, only ${sects.join(', ')}.`)
  process.exit(1)
}

console.log('link level battles defeats minutes')
const total = { battles: 0, defeats: 0, minutes: 0 }
for await (const { n, name, lv, ...spent } of playStory(page, sect)) {
  for (const key of Object.keys(total)) total[key] += spent[key]
  const { battles, defeats, minutes } = spent
  console.log(row(n, lv, battles, defeats, minutes), name)
}
console.log(row('', '', total.battles, total.defeats, total.minutes), 'in all, with battles at triple speed')
await close()

function row(n, lv, battles, defeats, minutes) {
  const cells = [
    [n, 4],
    [lv, 6],
    [battles, 8],
    [defeats, 8],
    [minutes.toFixed(1), 8],
  ]
  return cells.map(([value, width]) => String(value).padStart(width)).join('')
}
