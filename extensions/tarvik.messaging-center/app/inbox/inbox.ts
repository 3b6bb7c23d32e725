import { kindOf, path, queryClient } from '@app/resources'
import { refreshPages } from '@app/resources/usePagedQuery'
import type { InfiniteData } from '@tanstack/react-query'
import { apiRemoval, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { logSentryError } from 'tarvik.vrelmont/app/analytics/monitoring'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'
import { ext } from '../names'

export interface InboxEntry {
  id: number | string
  message: {
    message_id?: string
    title?: string
    text?: string
    sent_at?: string
    metadata?: { notification_data?: DeepLinkPayload }
  }
  archived?: boolean
}

export interface InboxPage {
  results: InboxEntry[]
  /** Address of the next page. */
  next?: string
}

export type InboxPages = InfiniteData<InboxPage, string | undefined>
type Token = string | null | undefined

/** Keys of the query cache: the list is under `messages`, a single message under `message` and its id. */
export const REACT_QUERY_KEYS = { messages: ext('messages'), message: ext('message') }

const PAGE_SIZE = 30

const tokenOf = (token: Token): string => {
  if (!token) throw new Error('no access token passed')
  return token
}

/** Drops entries without an id, which could be neither opened nor deleted. */
async function readPage(request: Promise<Partial<InboxPage>>): Promise<InboxPage> {
  const { results, next } = await request
  return { results: Array.isArray(results) ? results.filter(entry => entry?.id) : [], next }
}

export const fetchMessages = async (token: Token, limit = PAGE_SIZE): Promise<InboxPage> =>
  readPage(apiRequest('/messaging/', { token: tokenOf(token), query: { limit } }))

/** Loads the next page from the address that the server has sent. `apiRequest` rejects addresses on other servers. */
export const fetchNextMessagesPage = async (token: Token, address: string): Promise<InboxPage> =>
  readPage(apiRequest(address, { token: tokenOf(token) }))

export async function fetchMessage(token: Token, id?: InboxEntry['id']): Promise<InboxEntry> {
  if (!token || !id) throw new Error('id or token not defined')
  const [message] = await apiRequest<InboxEntry[]>(path`/messaging/${id}`, { token, isList: true })
  if (!message) throw new Error('Could not find message')
  return message
}

/** Loads the messages that the client wants to show to customers when they next start the app. */
export const fetchFeaturedMessages = async (token: Token): Promise<InboxEntry[]> =>
  apiRequest<InboxEntry[]>('/messaging/', { token: tokenOf(token), query: { show_on_app_start: true }, isList: true })

export async function deleteMessage(token: Token, id?: InboxEntry['id']): Promise<unknown> {
  if (!token || !id) throw new Error('id or token not defined')
  return apiRemoval(() => apiRequest(path`/messaging/${id}/`, { method: 'PATCH', token, body: { archived: true } }))
}

export const deleteMessages = async (token: Token): Promise<unknown> =>
  apiRemoval(() => apiRequest('/messaging/', { method: 'PATCH', token: tokenOf(token), body: { archived: true } }))

export const readAllMessages = async (token: Token): Promise<unknown> =>
  apiRequest('/messaging/mark-all-read/', { method: 'PUT', token: tokenOf(token) })

/**
 * Marks a message as read. If its id is missing, reports an error. The report only contains `pushId`, because the message's texts
 * are private.
 */
export async function readMessage(token: Token, id?: InboxEntry['id'], pushId?: string): Promise<unknown> {
  if (!id) {
    const error = new Error('messageId in readMessage is not defined')
    logSentryError(error, pushId, ext())
    throw error
  }
  return apiRequest(path`/messaging/${id}/mark-read/`, { method: 'PUT', token: tokenOf(token) })
}

/** Adds new messages to the inbox. Not needed if the inbox was never opened, because opening it loads all messages. */
export function takeUpNewMessages(token: Token): void {
  const queryKey = [REACT_QUERY_KEYS.messages]
  if (!queryClient.getQueryData(queryKey)) return
  refreshPages(queryClient, { queryKey, fetchPage: () => fetchMessages(token), isNewestFirst: true }).catch(error =>
    console.log('The new message could not be loaded', kindOf(error)),
  )
}
