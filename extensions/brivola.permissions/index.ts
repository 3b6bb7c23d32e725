export { brivola } from './app/texts'
