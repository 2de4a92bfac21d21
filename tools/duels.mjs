// Has auto-battle fight for every sect at every stage of the game, and prints how it went: npm run duels
import { openGamePage } from './game-page.mjs'

/**
 * Battles behind each average: every outcome in the table is the mean of so many.
 */
const TIMES = 5

const percent = (share) => `${Math.round(100 * share)}%`.padStart(5)

function describe({ won, endless, rounds, seconds, health }) {
  // With both percentages (5 each) and the mark (2), the two widths of 6 make 24 characters, as
  // wide as a heading.
  const length = `${rounds.toFixed(1).padStart(6)}${seconds.toFixed(0).padStart(6)}`
  return `${percent(won)}${length}${percent(health)}${endless > 0 ? ' !' : '  '}`
}

const { page, close } = await openGamePage({ viewport: { width: 540, height: 960 } })
/**
 * The function runs inside the page, where this module's constants don't exist, so TIMES is handed
 * over as its argument.
 */
const rows = await page.evaluate(async (times) => (await import('/tools/duels.ts')).duels(times), TIMES)
await close()

console.log('Of each kind: battles won, rounds, seconds at speed 1, health left; ! where a battle found no end.')
const kinds = ['wild, alone', 'wild, two pets', 'guardian, alone', 'guardian, two pets']
console.log('level sect ', ...kinds.map((kind) => kind.padStart(22).padEnd(24)))
for (const { lv, sect, outcomes } of rows) console.log(`${lv}`.padStart(5), sect, ...outcomes.map(describe))
console.log(`${rows.reduce((sum, { outcomes }) => sum + TIMES * outcomes.length, 0)} battles`)
