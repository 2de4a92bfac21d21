export * from './equips'
export * from './instances'
export * from './template'
