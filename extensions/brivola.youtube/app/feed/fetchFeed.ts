import { type Dispatch, find, isRequestFailure, loaded, loadFailed } from '@app/resources'
import { ext } from '../names'
import { request, resolveYoutubeError, YOUTUBE_VIDEOS_SCHEMA } from './state'

const site = String.raw`(?:^|https?://|www\.)youtube\.com`

/**
 * The kinds of addresses that a client can set as a feed: an account, a channel by its name, a channel by its id, or a
 * playlist. If several match, the first one counts.
 */
const kinds = {
  user: new RegExp(String.raw`${site}/user/([\w-]+)`, 'i'),
  customChannel: new RegExp(String.raw`${site}/c/([\w-]+)`, 'i'),
  channel: new RegExp(String.raw`${site}/channel/([\w-]+)`, 'i'),
  playlist: new RegExp(String.raw`${site}/(?:playlist|watch)\?.*?list=([\w-]+)`, 'i'),
}

type FeedKind = keyof typeof kinds

/** Returns the kind of a feed, and the name or id that its address contains. */
export function readFeedAddress(feedUrl: string): { kind: FeedKind; name: string } | undefined {
  for (const kind of Object.keys(kinds) as FeedKind[]) {
    const name = kinds[kind].exec(feedUrl)?.[1]
    if (name) return { kind, name }
  }
  return undefined
}

const PAGE_SIZE = 20

interface Feed {
  feedUrl: string
  /** The client's API key. */
  key?: string
}

const loadVideos = (type: string, query: Record<string, unknown>, { feedUrl, key }: Feed) =>
  find(YOUTUBE_VIDEOS_SCHEMA, '', { type, query: { maxResults: PAGE_SIZE, ...query, key, feedUrl } })

const channelVideos = (channelId: string, order: string | undefined, feed: Feed) =>
  loadVideos('search', { part: 'id,snippet', channelId, type: 'video', order }, feed)

interface Channel {
  id?: string
  snippet?: { customUrl?: string }
}
interface FoundChannel {
  id?: { channelId?: string }
}

/** Sends a request that is only needed to find a feed's channel. Its response isn't stored. */
async function lookUp<Item>(dispatch: Dispatch, type: 'channels' | 'search', query: Record<string, unknown>): Promise<Item[]> {
  const { payload } = await dispatch(find<{ items?: Item[] }>({ schema: ext(type), request }, '', { type, query }))
  return Array.isArray(payload?.items) ? payload.items.filter(Boolean) : []
}

/** Returns the id of the channel that belongs to an account. */
async function channelOfUser(dispatch: Dispatch, forUsername: string, key?: string): Promise<string | undefined> {
  const [channel] = await lookUp<Channel>(dispatch, 'channels', { part: 'id', forUsername, key })
  return channel?.id
}

/**
 * Returns the id of the channel with exactly this name. The search also finds similar names, so the names of all results are
 * compared.
 */
async function channelWithName(dispatch: Dispatch, name: string, key?: string): Promise<string | undefined> {
  const query = { part: 'id,snippet', maxResults: PAGE_SIZE, type: 'channel', q: name, key }
  const found = await lookUp<FoundChannel>(dispatch, 'search', query)
  const id = found.map(item => item.id?.channelId).filter(Boolean)
  if (!id.length) return undefined
  const channels = await lookUp<Channel>(dispatch, 'channels', {
    part: 'id,snippet,contentDetails',
    id: id.join(','),
    maxResults: PAGE_SIZE,
    key,
  })
  return channels.find(({ snippet }) => snippet?.customUrl === name)?.id
}

/**
 * Loads the first page of a feed. If the address leads to no channel or playlist, the feed is stored as empty. If looking up
 * the channel fails, the whole feed counts as failed. In both cases, the screen shows a message.
 */
export const fetchFeed = (feedUrl: string, key?: string, order?: string) => async (dispatch: Dispatch) => {
  const feed = { feedUrl, key }
  const params = { query: { feedUrl } }
  const { kind, name = '' } = readFeedAddress(feedUrl) ?? {}
  try {
    if (kind === 'playlist')
      return await dispatch(loadVideos('playlistItems', { part: 'snippet,contentDetails', playlistId: name }, feed))
    const channelId = kind === 'channel' ? name : await findChannel()
    if (channelId) return await dispatch(channelVideos(channelId, order, feed))
    return dispatch(loaded(YOUTUBE_VIDEOS_SCHEMA, { items: [] }, '', params))
  } catch (error) {
    const known = resolveYoutubeError(error)
    if (known) console.warn(known.message)
    // If the search for the channel has failed, marks the list of videos as failed, so that the screen shows an error.
    if (isRequestFailure(error) && !isVideoRequest(error)) dispatch(loadFailed(YOUTUBE_VIDEOS_SCHEMA, '', error.payload, params))
    throw error
  }

  function findChannel() {
    if (kind === 'user') return channelOfUser(dispatch, name, key)
    return kind && channelWithName(dispatch, name, key)
  }
}

const isVideoRequest = (error: object) => (error as { meta?: { schema?: string } }).meta?.schema === YOUTUBE_VIDEOS_SCHEMA
