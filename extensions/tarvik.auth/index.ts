import './app/onLoad'
import { logoutAction } from './app/state/actions'

export { middleware } from './app/middleware'
export { renderProvider } from './app/renderProvider'
export { screens } from './app/screens'
export { appDidFinishLaunching, appDidMount, appWillMount, appWillUnmount } from './app/start/lifecycle'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'
export const actions = { logoutAction }
