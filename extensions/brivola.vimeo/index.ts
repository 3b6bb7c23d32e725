import { createFeedVideosReducer } from 'brivola.rss/app/videos/feedVideos'

export { screens } from './app/screens'
export const reducer = createFeedVideosReducer()
