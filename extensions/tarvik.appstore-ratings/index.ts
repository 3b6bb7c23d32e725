export { triggerAppReviewPrompt } from './app/appRating'
