import { lazyPart } from '@app/framework'
import './app/onLoad'

export { appDidMount, appWillMount, appWillUnmount, middleware } from './app/lifecycle'
export { screens } from './app/screens'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'

// Other extensions get these exports with `getExtension`.

export const AccountNavigationBarItem = lazyPart(
  async () => (await import('./app/account/AccountNavigationBarItem')).AccountNavigationBarItem,
)
