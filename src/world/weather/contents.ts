export * from './festivals'
export * from './weather'
