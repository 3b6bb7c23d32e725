import { lazyPart } from '@app/framework'
import { registerGenericTreeComponent } from 'tarvik.loyalty/app/configuredScreens/registries'

// The framework collects these exports. Other extensions find them with `getExtension`.
export { appDidMount, reducer } from './app/entries/entries'
export { screens } from './app/screens'
export { brivola } from './app/texts'

registerGenericTreeComponent(
  'EntryTile',
  lazyPart(async () => (await import('./app/entries/EntryTile')).EntryTile),
)
