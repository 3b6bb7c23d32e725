export * from './app/permissions'
