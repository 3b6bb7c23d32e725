import { lazyPart } from '@app/framework'
import './app/onLoad'

export { appDidMount, appWillMount, appWillUnmount, middleware } from './app/lifecycle'
export { screens } from './app/screens'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'

// Used by other extensions, which look them up while the app runs

export const AccountNavigationBarItem = lazyPart(
  async () => (await import('./app/account/AccountNavigationBarItem')).AccountNavigationBarItem,
)
