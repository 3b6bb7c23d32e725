// For the framework
export { brivola } from './app/translations'
