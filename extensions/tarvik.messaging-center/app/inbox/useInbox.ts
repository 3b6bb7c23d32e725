import { showAlert } from '@app/device/alert'
import { kindOf } from '@app/resources'
import { usePagedQuery } from '@app/resources/usePagedQuery'
import { useQueryClient } from '@tanstack/react-query'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { useStore } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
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

/** Delay after a deletion before the list is reloaded: customers often delete several messages in a row. */
const REST_MS = 3000

const queryKey = [REACT_QUERY_KEYS.messages]

const withoutEntry = (pages: InboxPages | undefined, id: InboxEntry['id']) =>
  pages && {
    ...pages,
    pages: pages.pages.map(page => ({ ...page, results: page.results.filter(entry => entry.id !== id) })),
  }

const tellFailure = (error: unknown) => {
  console.log('A message was not deleted:', kindOf(error))
  showAlert(...wordsFor(error, t('messageListScreen.deleteErrorTitle'), t('messageListScreen.deleteErrorMessage')))
}

/** Returns the customer's messages, page by page, with functions to reload and delete them. */
export function useInbox() {
  const { getState } = useStore()
  // Read for each request, because a login reloads the list before this component has rendered with the new token.
  const token = () => getAccessToken(getState())
  const client = useQueryClient()
  const deletions = useRef(0)
  /** Messages that are being deleted. If that fails, they return to the list. */
  const [hidden, setHidden] = useState<InboxEntry['id'][]>([])
  const reload = useRef<ReturnType<typeof setTimeout>>(undefined)
  const list = usePagedQuery<InboxEntry, InboxPage>({
    queryKey,
    fetchPage: address => (address ? fetchNextMessagesPage(token(), address) : fetchMessages(token())),
    // Turned off, because the screen already reloads the first page whenever it gets the focus.
    refetchOnMount: false,
    isNewestFirst: true,
  })

  async function remove(id: InboxEntry['id']) {
    clearTimeout(reload.current)
    deletions.current += 1
    setHidden(ids => [...ids, id])
    await client.cancelQueries({ queryKey })
    let rest = REST_MS
    try {
      await deleteMessage(token(), id)
      client.setQueryData<InboxPages>(queryKey, held => withoutEntry(held, id))
    } catch (error) {
      tellFailure(error)
      setHidden(ids => ids.filter(other => other !== id))
      rest = 0
    }
    deletions.current -= 1
    if (!deletions.current) reload.current = setTimeout(() => void client.invalidateQueries({ queryKey }), rest)
  }

  async function removeAll() {
    await client.cancelQueries({ queryKey })
    try {
      await deleteMessages(token())
      await client.resetQueries({ queryKey })
    } catch (error) {
      tellFailure(error)
      // Unlike a reset, this keeps the messages on the screen if they can't be reloaded either.
      await client.invalidateQueries({ queryKey })
    }
  }

  async function refresh() {
    if (!deletions.current) await list.refresh()
  }
  const items = list.items.filter(entry => !hidden.includes(entry.id))
  return { ...list, items, refresh, remove, removeAll }
}
