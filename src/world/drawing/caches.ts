import { Bakes } from '../../core'

/** Some 20 MB of figures, for as many as there are on the busiest map. */
export const newFigures = () => new Bakes('human', 320, 304)
