import { type State, storage } from '@app/resources'
import { cmsCollection } from 'brivola.cms/app/state'
import { combineReducers } from 'redux'
import { ext } from './names'

export const VIDEOS_SCHEMA = ext('Videos')

/** A video that the client has uploaded. */
export interface ClientVideo {
  id: string
  name?: string
  description?: string
  duration?: string
  timeCreated?: string
  video?: { url?: string; thumbnailurl?: string }
}

export const reducer = combineReducers({ videos: storage(VIDEOS_SCHEMA), latestVideos: cmsCollection(VIDEOS_SCHEMA) })

/** Returns the stored lists of videos, one for each category. */
export const getLatestVideos = (state: State): ReturnType<typeof reducer>['latestVideos'] => state['brivola.video'].latestVideos
