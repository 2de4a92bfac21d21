type Gradients = Map<string, CanvasGradient>

/** A context keeps the gradients that repeat on it. They are laid in the frame of each fill, so one serves them all. */
export interface ShadedContext extends GameContext {
  _matGrads?: Gradients
  _aoGrads?: Gradients
  _rimGrads?: Gradients
}

export function gradient(
  ctx: ShadedContext,
  store: '_matGrads' | '_aoGrads' | '_rimGrads',
  key: string,
  make: () => CanvasGradient,
): CanvasGradient {
  ctx[store] ??= new Map()
  let made = ctx[store].get(key)
  if (!made) {
    made = make()
    ctx[store].set(key, made)
  }
  return made
}
