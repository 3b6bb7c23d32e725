import { lazyPart } from '@app/framework'
import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'

export { logoutMiddleware as middleware } from './app/bridge/pageStorage'
export { screens } from './app/screens'
export { brivola } from './app/texts'

registerGenericTreeComponent(
  'WebViewComponent',
  lazyPart(async () => (await import('./app/WebViewComponent')).WebViewComponent),
)
