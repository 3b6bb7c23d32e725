export { screens } from './app/screens'
export { brivola } from './app/texts'
