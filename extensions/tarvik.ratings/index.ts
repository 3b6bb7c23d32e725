import { lazyPart } from '@app/framework'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'

export { screens } from './app/screens'
export { brivola } from './app/texts'

registerGlobalModalComponents({
  RatingInlineView: lazyPart(async () => (await import('./app/RatingInlineScreen')).RatingInlineView),
})
