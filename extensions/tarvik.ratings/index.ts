export { default as RatingInlineScreen } from './app/RatingInlineScreen'
export { RatingInlineView } from './app/RatingInlineView'
