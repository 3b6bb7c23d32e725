import './app/register'

export { appDidFinishLaunching, appWillMount, appWillUnmount, middleware } from './app/lifecycle'
export { screens } from './app/screens'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'
