import { createFeedVideosReducer } from 'brivola.rss/app/videos/feedVideos'

export const reducer = createFeedVideosReducer()
