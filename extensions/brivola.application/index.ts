import './app/onLoad'

export { middleware } from './app/restart/middleware'
export { appDidFinishLaunching, appDidMount, appWillMount, appWillUnmount } from './app/start/lifecycle'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'
