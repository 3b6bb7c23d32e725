export * from './app/permissions'
export { brivola } from './app/translations'
