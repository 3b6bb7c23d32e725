export { appDidMount, reducer } from './app/feed/state'
export { screens } from './app/screens'
