import { lazyPart } from '@app/framework'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'

export { brivola } from './app/texts'
export const appWillMount = () =>
  registerGlobalModalComponents({ RatingPicker: lazyPart(async () => (await import('./app/RatingPicker')).RatingPicker) })

// Other extensions find these exports with `getExtension`, because a build may lack this extension.
export { triggerAppReviewPrompt } from './app/appRating'
