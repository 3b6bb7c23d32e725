export { screens } from './app/screens'
export { reducer } from './app/state'
