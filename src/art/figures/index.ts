export * from './creature'
export * from './human'
