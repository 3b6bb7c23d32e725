import { showAlert } from '@app/device/alert'
import { Divider, ListView, Screen, Text } from '@app/kit'
import { kindOf } from '@app/resources'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { useCallback, useLayoutEffect, useRef } from 'react'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { markAsVisited } from 'tarvik.vrelmont/app/navigation/badges'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { t } from '../texts'
import { type InboxEntry, readAllMessages } from './inbox'
import { MessageListItem } from './MessageListItem'
import { INBOX_SCREEN } from './openInbox'
import { useInbox } from './useInbox'

const Line = () => <Divider styleName="line" />

const askBeforeDeleting = (onConfirm: () => void) =>
  showAlert(t('messageListScreen.deleteAlertTitle'), t('messageListScreen.deleteAlertMessage'), [
    { text: t('messageListScreen.deleteAlertButtonCancel'), style: 'cancel' },
    { text: t('messageListScreen.deleteAlertButtonConfirm'), style: 'destructive', onPress: onConfirm },
  ])

function markAsRead() {
  readAllMessages(getAccessToken(getStore().getState())).catch(error =>
    console.log('The messages were not marked as read:', kindOf(error)),
  )
}

/** Lists the client's messages to the customer. Opening the list marks them all as read. */
export default function MessageList({ navigation }: ScreenProps) {
  const inbox = useInbox()
  const latest = useRef(inbox)
  latest.current = inbox
  useOnVisit(() => {
    markAsRead()
    markAsVisited(INBOX_SCREEN)
    if (inbox.status.isInitialized) void inbox.refresh()
  })

  useLayoutEffect(() => {
    const handler = () => askBeforeDeleting(() => void latest.current.removeAll())
    navigation.setOptions({
      headerRight: () => (
        <GenericNavigationBarItem nodeName="TextNode" text={t('messageListScreen.deleteAllButtonText')} action={{ handler }} />
      ),
    })
  }, [navigation])

  const remove = useCallback((id: InboxEntry['id']) => void latest.current.remove(id), [])
  const renderRow = useCallback((item: InboxEntry) => <MessageListItem item={item} onDeletePress={remove} />, [remove])

  return (
    <Screen testID="messages.screen">
      <ListView
        testID="messages.list"
        list={inbox}
        renderRow={renderRow}
        ItemSeparatorComponent={Line}
        RefreshControl={RefreshControl}
        emptyView={<NoMessages hasFailed={inbox.status.isError} onRetry={inbox.refresh} />}
      />
    </Screen>
  )
}

function NoMessages({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  if (hasFailed) return <LoadFailure testID="messages.error" message={t('loadMessagesError')} onRetry={onRetry} />
  return (
    <Text testID="messages.empty" styleName="h-center xl-gutter">
      {t('noMessagesPlaceholderText')}
    </Text>
  )
}
