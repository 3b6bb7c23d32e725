import { entry, readList } from '@app/resources'
import type { FeedItem } from 'brivola.rss/app/attachments'
import { createFeedVideosReducer } from 'brivola.rss/app/videos/feedVideos'
import { ext } from './names'

export const reducer = createFeedVideosReducer()

export const getVideosFeed = (state: any, feedUrl: string): FeedItem[] =>
  readList<FeedItem>(entry((state[ext()] as ReturnType<typeof reducer>).allVideos, feedUrl), state)
