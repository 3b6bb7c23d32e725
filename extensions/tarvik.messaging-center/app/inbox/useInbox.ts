import { showAlert } from '@app/device/alert'
import { kindOf } from '@app/resources'
import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo, useRef, useState } from 'react'
import { getAccessToken } from 'tarvik.auth/app/state/selectors'
import { t } from '../texts'
import {
  deleteMessage,
  deleteMessages,
  fetchMessages,
  fetchNextMessagesPage,
  type InboxEntry,
  type InboxPage,
  type InboxPages,
  REACT_QUERY_KEYS,
} from './inbox'

const queryKey = [REACT_QUERY_KEYS.messages]

const withoutEntry = (pages: InboxPages | undefined, id: InboxEntry['id']) =>
  pages && {
    ...pages,
    pages: pages.pages.map(page => ({ ...page, results: page.results.filter(entry => entry.id !== id) })),
  }

const tellFailure = (error: unknown) => {
  console.log('A message was not deleted:', kindOf(error))
  showAlert(t('messageListScreen.deleteErrorTitle'), t('messageListScreen.deleteErrorMessage'))
}

/** The customer's messages, page by page, and what he can do with them. */
export function useInbox() {
  const accessToken = useSelector(getAccessToken)
  const client = useQueryClient()
  const [isReloading, setReloading] = useState(false)
  const deletions = useRef(0)

  const query = useInfiniteQuery<InboxPage, Error, InboxPages, string[], string | undefined>({
    queryKey,
    queryFn: ({ pageParam }) => (pageParam ? fetchNextMessagesPage(accessToken, pageParam) : fetchMessages(accessToken)),
    initialPageParam: undefined,
    getNextPageParam: last => last.next || undefined,
    // The screen itself loads the first page anew whenever it is looked at: not all that were scrolled through.
    refetchOnMount: false,
  })
  const pages = query.data?.pages
  const messages = useMemo(() => pages?.flatMap(({ results }) => results ?? []) ?? [], [pages])

  /** One request, however far the customer has scrolled; the other pages follow when he gets there. */
  async function reload() {
    if (isReloading || deletions.current) return
    setReloading(true)
    try {
      await client.cancelQueries({ queryKey })
      const first = await fetchMessages(accessToken)
      client.setQueryData<InboxPages>(queryKey, { pages: [first], pageParams: [undefined] })
    } catch (error) {
      console.log('The messages were not loaded:', kindOf(error))
      if (!messages.length) await query.refetch()
    } finally {
      setReloading(false)
    }
  }

  /** Several may run at once: what the server then holds is asked for after the last one. */
  async function remove(id: InboxEntry['id']) {
    deletions.current += 1
    await client.cancelQueries({ queryKey })
    client.setQueryData<InboxPages>(queryKey, held => withoutEntry(held, id))
    await deleteMessage(accessToken, id).catch(tellFailure)
    deletions.current -= 1
    if (!deletions.current) await client.invalidateQueries({ queryKey })
  }

  async function removeAll() {
    await client.cancelQueries({ queryKey })
    await deleteMessages(accessToken).catch(tellFailure)
    await client.resetQueries({ queryKey })
  }

  return { ...query, messages, isReloading, reload, remove, removeAll }
}
