import { REHYDRATE, type Rehydrate } from '@app/framework'
import {
  expand,
  isLoadFailure,
  isLoadSuccess,
  keyed,
  type Load,
  type LoadFailure,
  type LoadSuccess,
  type Params,
  readFailure,
  reduceLoad,
  registerResource,
  restoreStored,
  statusOf,
} from '@app/resources'
import { getBuildConfig } from '@app/settings'
import type { Action } from 'redux'
import { ext } from '../names'

export const YOUTUBE_VIDEOS_SCHEMA = ext('videos')
export const API_ENDPOINT = `${getBuildConfig().outside.youtube}/youtube/v3/{type}{?query*}`

export const request = { endpoint: API_ENDPOINT, resourceType: 'JSON' } as const

export function appDidMount(): void {
  registerResource({ schema: YOUTUBE_VIDEOS_SCHEMA, request })
}

export const ERROR_TYPE = {
  API_POINTS_LIMIT_REACHED: 'apiPointsLimitReached',
  YOUTUBE_GENERIC_ERROR: 'youtubeGenericError',
} as const

interface YoutubeError {
  type: (typeof ERROR_TYPE)[keyof typeof ERROR_TYPE]
  message: string
}

/** Returns the kind and description of a failure that the video service has reported, or null for any other failure. */
export function resolveYoutubeError(failure: unknown): YoutubeError | null {
  const { error } =
    readFailure<{ error: { code?: number; errors?: { domain?: string; reason?: string }[] } }>(failure).answer ?? {}
  const [first] = Array.isArray(error?.errors) ? error.errors : []
  if (!first) return null
  const isLimit = error?.code === 403 && first.domain === 'youtube.quota' && first.reason === 'quotaExceeded'
  return isLimit
    ? { type: ERROR_TYPE.API_POINTS_LIMIT_REACHED, message: 'Daily Youtube API points limit reached' }
    : { type: ERROR_TYPE.YOUTUBE_GENERIC_ERROR, message: String(first.reason) }
}

/** A video in a playlist or among search results. */
export interface YoutubeVideo {
  id?: string | { videoId?: string }
  snippet?: {
    title?: string
    description?: string
    publishedAt?: string
    thumbnails?: { medium?: { url?: string }; standard?: { url?: string } }
    resourceId?: { videoId?: string }
  }
  contentDetails?: { videoPublishedAt?: string }
}

export interface Feed {
  schema: string
  tag: string
  items: YoutubeVideo[]
  /** `links` and `params` are not stored on the device, because they contain the client's API key. */
  links?: { next?: string }
  params?: Params
  $load: Load
}

const emptyFeed: Feed = { schema: YOUTUBE_VIDEOS_SCHEMA, tag: '', items: [], $load: statusOf(undefined) }

/** Returns the address of the next page: the address of the first request, plus the token from the response. */
function nextPage(params: Params, pageToken?: string) {
  if (!pageToken) return { links: {}, params: {} }
  const next = expand(API_ENDPOINT, { ...params, query: { ...params.query, pageToken } })
  return { links: { next }, params }
}

/** Not shorter, because each request uses up the client's daily quota. */
const DAY_S = 24 * 60 * 60

function reduceFeed(feed: Feed = emptyFeed, action: (LoadSuccess | LoadFailure) & { schema?: string }): Feed {
  // `invalidate` and `clear` have their schema outside `meta`.
  const { schema = YOUTUBE_VIDEOS_SCHEMA } = action.meta ?? action
  if (schema !== YOUTUBE_VIDEOS_SCHEMA) return feed
  const $load = reduceLoad(feed.$load, action, { expirationTime: DAY_S })
  if ($load === feed.$load) return feed
  if (!isLoadSuccess(action)) return { ...feed, $load }
  const { payload, meta } = action
  const found = Array.isArray(payload?.items) ? payload.items.filter(Boolean) : []
  const items = meta.append ? [...feed.items, ...found] : found
  return { ...feed, items, ...nextPage(meta.params, payload?.nextPageToken), $load }
}

const feeds = keyed(
  ({ meta }) => (meta.schema === YOUTUBE_VIDEOS_SCHEMA ? String(meta.params.query?.feedUrl ?? '') : ''),
  () => reduceFeed,
)

type Feeds = Record<string, Feed>

const failed = (feed: Feed): Feed => ({
  ...feed,
  $load: { ...feed.$load, busy: false, initialized: true, valid: false, error: true },
})

/** Returns whether the video service's daily quota is used up. Then no feed can be loaded until tomorrow. */
const isLimitReached = (action: Action) =>
  isLoadFailure(action) && resolveYoutubeError(action)?.type === ERROR_TYPE.API_POINTS_LIMIT_REACHED

/** Stores each feed's videos under the feed's address. */
export function reducer(
  state: { videos: Feeds } = { videos: {} },
  action: Rehydrate | LoadSuccess | LoadFailure,
): { videos: Feeds } {
  if (action.type === REHYDRATE) return { videos: {}, ...restoreStored(action.payload?.[ext()]) }
  const videos = feeds(state.videos, action)
  if (isLimitReached(action)) {
    return { videos: Object.fromEntries(Object.entries(videos).map(([feedUrl, feed]) => [feedUrl, failed(feed)])) }
  }
  return videos === state.videos ? state : { videos }
}
