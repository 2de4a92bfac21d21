/** Searches below `root`, or the whole document without one. */
export function $<E extends Element = HTMLElement>(selector: string, root?: ParentNode | null): E | null {
  return (root ?? document).querySelector<E>(selector)
}

export function $$<E extends Element = HTMLElement>(selector: string, root?: ParentNode | null): E[] {
  return [...(root ?? document).querySelectorAll<E>(selector)]
}

/** A new element. `html` is markup of the program's own; names and stored texts go into `textContent`. */
export function el<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  cls?: string,
  html?: string,
): HTMLElementTagNameMap[K] {
  const made = document.createElement(tag)
  if (cls) made.className = cls
  if (html !== undefined) made.innerHTML = html
  return made
}

export function clear(node: Element | null | undefined): void {
  node?.replaceChildren()
}
