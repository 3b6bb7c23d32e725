import { entry, readList, type State } from '@app/resources'
import type { FeedItem } from 'brivola.rss/app/attachments'
import { createFeedVideosReducer } from 'brivola.rss/app/videos/feedVideos'

export const reducer = createFeedVideosReducer()

const feedOf = (state: State, feedUrl: string) =>
  entry((state['brivola.rss-videos'] as ReturnType<typeof reducer>).allVideos, feedUrl)

export const getVideosFeed = (state: State, feedUrl: string): FeedItem[] => readList<FeedItem>(feedOf(state, feedUrl), state)

/** Returns whether the feed has older videos that aren't loaded. */
export const hasMoreVideos = (state: State, feedUrl: string): boolean => Boolean(feedOf(state, feedUrl)?.links?.next)
