import { lazyPart } from '@app/kit'
import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'

// For the framework

export { logoutMiddleware as middleware } from './app/bridge/pageStorage'
export { screens } from './app/screens'
export { brivola } from './app/texts'

// For other extensions

export { validateParameters } from './app/bridge/validateParameters'

registerGenericTreeComponent(
  'WebViewComponent',
  lazyPart<any>(async () => (await import('./app/WebViewComponent')).WebViewComponent),
)
