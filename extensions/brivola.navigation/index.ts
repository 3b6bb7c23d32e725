import './app/onLoad'

export { middleware } from './app/middleware'
export { screens } from './app/screens'
export { reducer } from './app/state'
export { brivola } from './app/texts'
export { render } from './app/tree/NavigationRoot'
