export { middleware, reducer } from './app/favorites'
export { appDidMount } from './app/start'
export { brivola } from './app/texts'
