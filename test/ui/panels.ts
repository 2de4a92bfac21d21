/** What the elements say, in their order. */
export function saying(selector: string): string[] {
  return [...document.querySelectorAll(selector)].map(({ textContent }) => textContent)
}

/** Clicks the button with that text; of several the last, which lies on top. */
export function click(text: string): void {
  const buttons = [...document.querySelectorAll('button')].filter((one) => !one.closest('.screen:not(.on)'))
  const found = buttons.findLast((one) => one.textContent === text)
  if (!found) throw new Error(`no button "${text}"`)
  found.click()
}
