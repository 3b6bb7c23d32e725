export { appDidMount } from './app/feed/endpoint'
export { reducer } from './app/feed/state'
export { screens } from './app/screens'
