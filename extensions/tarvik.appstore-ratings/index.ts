import { lazyPart } from '@app/framework'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'

export { brivola } from './app/texts'
export const appWillMount = () =>
  registerGlobalModalComponents({ RatingPicker: lazyPart(async () => (await import('./app/RatingPicker')).RatingPicker) })

// Some builds lack this extension. Other extensions must use `getExtension` instead of importing these.
export { triggerAppReviewPrompt } from './app/appRating'
