import { showAlert } from '@app/device/alert'
import { Divider, EmptyStateView, List, Screen, Text } from '@app/kit'
import { kindOf } from '@app/resources'
import { useIsFocused } from '@react-navigation/native'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import { getAccessToken } from 'tarvik.auth/app/state/selectors'
import { ListFooterIndicator, RefreshControl } from 'tarvik.vrelmont/app/lists/RefreshControl'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { t } from '../texts'
import { type InboxEntry, readAllMessages } from './inbox'
import { MessageListItem } from './MessageListItem'
import { useInbox } from './useInbox'

const Line = () => <Divider styleName="line" />

const askBeforeDeleting = (onConfirm: () => void) =>
  showAlert(t('messageListScreen.deleteAlertTitle'), t('messageListScreen.deleteAlertMessage'), [
    { text: t('messageListScreen.deleteAlertButtonCancel'), style: 'cancel' },
    { text: t('messageListScreen.deleteAlertButtonConfirm'), style: 'destructive', onPress: onConfirm },
  ])

/** What the client has written to the customer. Looking at it marks everything as read. */
export default function MessageList({ navigation }: ScreenProps) {
  const inbox = useInbox()
  const latest = useRef(inbox)
  latest.current = inbox
  const isFocused = useIsFocused()

  useEffect(() => {
    if (!isFocused) return
    readAllMessages(getAccessToken(getStore().getState())).catch(error =>
      console.log('The messages were not marked as read:', kindOf(error)),
    )
    if (latest.current.isFetched) void latest.current.reload()
  }, [isFocused])

  useLayoutEffect(() => {
    const handler = () => askBeforeDeleting(() => void latest.current.removeAll())
    const text = t('messageListScreen.deleteAllButtonText')
    navigation.setOptions({
      headerRight: () => <GenericNavigationBarItem nodeName="TextNode" text={text} action={{ handler }} />,
    })
  }, [navigation])

  const remove = useCallback((id: InboxEntry['id']) => void latest.current.remove(id), [])
  const renderItem = useCallback(
    ({ item }: { item: InboxEntry }) => <MessageListItem item={item} onDeletePress={remove} />,
    [remove],
  )

  const isRunning = inbox.isFetching || inbox.isReloading
  return (
    <Screen testID="messages.screen">
      <List<InboxEntry>
        testID="messages.list"
        data={inbox.messages}
        keyExtractor={({ id }: InboxEntry) => String(id)}
        renderItem={renderItem}
        ItemSeparatorComponent={Line}
        ListFooterComponent={<ListFooterIndicator isLoading={inbox.isFetchingNextPage} />}
        ListEmptyComponent={<NoMessages hasFailed={inbox.isError} isLoading={isRunning} onRetry={inbox.reload} />}
        onEndReachedThreshold={0.2}
        onEndReached={() => {
          if (inbox.hasNextPage && !isRunning) void inbox.fetchNextPage()
        }}
        refreshControl={<RefreshControl refreshing={isRunning && !inbox.isFetchingNextPage} onRefresh={inbox.reload} />}
      />
    </Screen>
  )
}

function NoMessages({ hasFailed, isLoading, onRetry }: { hasFailed: boolean; isLoading: boolean; onRetry: () => void }) {
  if (isLoading) return null
  if (hasFailed) {
    // The text is German in every language.
    const message = 'Die Nachrichten konnten nicht geladen werden'
    return <EmptyStateView testID="messages.error" icon="close" message={message} onRetry={onRetry} />
  }
  return (
    <Text testID="messages.empty" styleName="h-center xl-gutter">
      {t('noMessagesPlaceholderText')}
    </Text>
  )
}
