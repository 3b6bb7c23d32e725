import { lazyPart } from '@app/kit'
import { registerGlobalModalComponents } from 'tarvik.vrelmont/app/dialogs/globalModals'

// For the framework

export { brivola } from './app/texts'
export const appWillMount = () =>
  registerGlobalModalComponents({ RatingPicker: lazyPart<any>(async () => (await import('./app/RatingPicker')).RatingPicker) })

// For other extensions

export { triggerAppReviewPrompt } from './app/appRating'
