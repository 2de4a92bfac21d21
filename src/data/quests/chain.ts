import type { QuestDefinition } from './quest'

/** From this reward on, the next one may only be a little smaller. */
const GROWN = 2000

/** The least that a link pays after one that paid `before`. */
function floor(before: number): number {
  return before >= GROWN ? Math.ceil((before * 4) / 5) : 0
}

/** Joins the links of the story in their order, and smooths their rewards so that none drops sharply. */
export function chain(links: QuestDefinition[]): QuestDefinition[] {
  let [money, exp] = [0, 0]
  return links.map((link, i) => {
    money = Math.max(link.reward.money, floor(money))
    exp = Math.max(link.reward.exp, floor(exp))
    return { ...link, reward: { ...link.reward, money, exp }, next: links[i + 1]?.id ?? null, main: true }
  })
}
