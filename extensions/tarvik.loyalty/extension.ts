import './app/register'

export { appDidFinishLaunching, appWillMount, appWillUnmount } from './app/lifecycle'
export { middleware } from './app/middleware'
export { screens } from './app/screens'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'
