import { entry, readList, type State } from '@app/resources'
import type { FeedItem } from 'brivola.rss/app/attachments'
import { createFeedVideosReducer } from 'brivola.rss/app/videos/feedVideos'

export const reducer = createFeedVideosReducer()

export const getVideosFeed = (state: State, feedUrl: string): FeedItem[] =>
  readList<FeedItem>(entry((state['brivola.rss-videos'] as ReturnType<typeof reducer>).allVideos, feedUrl), state)
