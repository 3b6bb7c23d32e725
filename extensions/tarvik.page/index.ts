import { lazyPart } from '@app/framework'
import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'

export { appDidMount, reducer } from './app/pages'
export { screens } from './app/screens'
export { brivola } from './app/texts'

registerGenericTreeComponent(
  'PageComponent',
  lazyPart(async () => (await import('./app/PageComponent')).PageComponent),
)
