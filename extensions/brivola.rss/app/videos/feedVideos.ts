import { storage } from '@app/resources'
import { combineReducers } from 'redux'
import { rssFeed } from '../feeds'

export const FEED_VIDEOS_SCHEMA = 'brivola.proxy.videos'
export const FEED_VIDEOS_TAG = 'allVideos'

/** The videos of a feed, for the slice of an extension. Each keeps its own, though all hear of every feed. */
export const createFeedVideosReducer = () =>
  combineReducers({ videos: storage(FEED_VIDEOS_SCHEMA), allVideos: rssFeed(FEED_VIDEOS_SCHEMA, FEED_VIDEOS_TAG) })
