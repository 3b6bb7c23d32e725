export { brivola } from '../texts'
