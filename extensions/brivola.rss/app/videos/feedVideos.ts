import { storage } from '@app/resources'
import { combineReducers } from 'redux'
import { rssFeed } from '../feeds'

export const FEED_VIDEOS_SCHEMA = 'brivola.proxy.videos'
export const FEED_VIDEOS_TAG = 'allVideos'

/** Makes the reducer for an extension's feed videos. The reducers of all extensions see every feed, but each slice has its own records. */
export const createFeedVideosReducer = () =>
  combineReducers({ videos: storage(FEED_VIDEOS_SCHEMA), allVideos: rssFeed(FEED_VIDEOS_SCHEMA, FEED_VIDEOS_TAG) })
