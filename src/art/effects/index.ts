export { FX_KINDS, fx } from './fx'
export { bar, cloud, cloudBand, panel } from './ornaments'
