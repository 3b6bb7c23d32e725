import { storage } from '@app/resources'
import { combineReducers } from 'redux'
import { rssFeed } from '../feeds'

export const FEED_VIDEOS_SCHEMA = 'brivola.proxy.videos'
export const FEED_VIDEOS_TAG = 'allVideos'

/** Creates a reducer for feed videos. Each extension that uses it stores its own copy of the videos. */
export const createFeedVideosReducer = () =>
  combineReducers({ videos: storage(FEED_VIDEOS_SCHEMA), allVideos: rssFeed(FEED_VIDEOS_SCHEMA, FEED_VIDEOS_TAG) })
