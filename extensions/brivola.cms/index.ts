export { appDidMount } from './app/content'
export { reducer } from './app/state'
export { brivola } from './app/texts'
