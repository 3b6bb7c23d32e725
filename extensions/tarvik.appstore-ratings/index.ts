import { lazyPart } from '@app/framework'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'

export { brivola } from './app/texts'
export const appWillMount = () =>
  registerGlobalModalComponents({ RatingPicker: lazyPart(async () => (await import('./app/RatingPicker')).RatingPicker) })

// Other extensions find this export with `getExtension`.
export { triggerAppReviewPrompt } from './app/appRating'
