import './app/onLoad'

export { screens } from './app/screens'
export { reducer } from './app/state'
export { brivola } from './app/texts'
export { render } from './app/tree/NavigationRoot'
