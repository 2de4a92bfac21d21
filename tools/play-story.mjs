import { fileURLToPath } from 'node:url'
import { build } from 'vite'

/** Minutes of a player's life after which a link of the story counts as one that nobody gets past. */
const ENDLESS = 300

/** Plays the story with a new hero in an open page of the game, link by link. */
export async function* playStory(page, sect) {
  const entry = fileURLToPath(new URL('story-player.ts', import.meta.url))
  const lib = { entry, formats: ['iife'], name: 'story' }
  const [{ output }] = await build({ configFile: false, logLevel: 'error', build: { write: false, lib } })
  await page.addScriptTag({ content: output[0].code })
  await page.evaluate((id) => story.begin(id), sect)
  const links = await page.evaluate(() => YT.DATA.QUESTS.filter(({ main }) => main).length)
  for (let n = 1; n <= links; ) {
    const { link, minutes } = await page.evaluate(() => story.play(1000))
    if (minutes > ENDLESS) throw new Error(`link ${n} of the story finds no end: ${await lastNotices(page)}`)
    if (link) yield { n: n++, ...link }
  }
}

/** What the game has told the player last. */
function lastNotices(page) {
  return page.locator('#sys-msg-box').textContent()
}
