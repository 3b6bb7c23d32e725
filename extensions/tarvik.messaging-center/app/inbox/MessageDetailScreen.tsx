import { bindStyle, Caption, Screen, ScrollView, Spinner, Text, View } from '@app/kit'
import { kindOf } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { useQuery, useQueryClient } from '@tanstack/react-query'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector, useStore } from 'brivola.redux/app/state'
import { useEffect, useRef } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { LinkedText } from 'tarvik.core-ui/app/linkedText/LinkedText'
import { getDeepLinkAction } from 'tarvik.vrelmont/app/links/getDeepLinkAction'
import type { DeepLinkAction } from 'tarvik.vrelmont/app/links/payload'
import { runDeepLinkAction } from 'tarvik.vrelmont/app/links/runDeepLinkAction'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../names'
import { logMessageEvent } from '../push/messageEvents'
import { t } from '../texts'
import { fetchMessage, type InboxEntry, type InboxPages, REACT_QUERY_KEYS, readMessage } from './inbox'
import { openInMessageLink } from './openInMessageLink'

/**
 * Loads a message by its id. The id may come from a link, but the message itself never does, so links can't show forged messages.
 */
function useMessage(id?: InboxEntry['id'], isFromOutside = false) {
  const accessToken = useSelector(getAccessToken)
  const { getState } = useStore()
  const client = useQueryClient()
  const listed = client
    .getQueryData<InboxPages>([REACT_QUERY_KEYS.messages])
    ?.pages.flatMap(({ results }) => results)
    // Links and push messages name the message, not its entry in the inbox.
    .find(({ id: entryId, message }) => String(isFromOutside ? message?.message_id : entryId) === String(id))
  const query = useQuery({
    queryKey: [REACT_QUERY_KEYS.message, id, isFromOutside],
    queryFn: () => fetchMessage(getAccessToken(getState()), id),
    enabled: id !== undefined && (isFromOutside || !listed),
    initialData: listed,
    retry: false,
  })
  useEffect(() => {
    if (!isFromOutside || id === undefined) return
    readMessage(accessToken, id).catch(error => console.log('Could not mark message as read', kindOf(error)))
  }, [accessToken, id, isFromOutside])
  return query
}

/**
 * Returns the action of a message's button. There is no button if it would open the same message, or congratulate the customer
 * again.
 */
export function targetOf({ message }: InboxEntry): DeepLinkAction | undefined {
  const payload = message.metadata?.notification_data
  if (!payload || payload.open_type === 'congrats_modal') return undefined
  const action = getDeepLinkAction({ ...payload, server_message_id: payload.server_message_id ?? message.message_id ?? '' })
  const isEmpty = !Object.keys(action).length
  return isEmpty || action.screen === ext('MessageDetailScreen') ? undefined : action
}

const Notice = ({ testID, text }: { testID: string; text: string }) => (
  <Screen>
    <Text testID={testID} styleName="h-center xl-gutter">
      {text}
    </Text>
  </Screen>
)

export default bindStyle(ext('MessageDetailScreen'))<ScreenProps<{ message?: InboxEntry; serverMessageId?: string }>>(
  ({ style, ...props }) => {
    const { message: given, serverMessageId } = getRouteParams(props)
    const id = (given?.id ?? serverMessageId) || undefined
    const { data, isError, isPending, refetch } = useMessage(id, serverMessageId !== undefined)
    const { link_token_enabled, link_token_whitelist } = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}

    const isLogged = useRef(false)
    useEffect(() => {
      if (!data || isLogged.current) return
      isLogged.current = true
      void logMessageEvent({ ...data, server_message_id: data.message?.message_id }, 'message_displayed')
    }, [data])

    if (id === undefined) return <Notice testID="message.missing" text={t('messageNotFoundOrIsEmpty')} />
    if (isError && !data) {
      return (
        <Screen>
          <LoadFailure message={t('loadMessageError')} onRetry={refetch} />
        </Screen>
      )
    }
    if (isPending || !data) {
      return (
        <Screen>
          <Spinner styleName="xl-gutter-top" />
        </Screen>
      )
    }
    const { title, text, sent_at } = data.message ?? {}
    const action = data.message && targetOf(data)
    return (
      <Screen testID="message.screen">
        <ScrollView contentContainerStyle={{ padding: 15 }}>
          <View style={{ gap: 15 }}>
            {title ? (
              <Text accessibilityRole="header" styleName="h-center" style={style.title}>
                {title}
              </Text>
            ) : null}
            {text ? (
              <LinkedText
                linkStyle={{ color: style.featuredColor }}
                maxLinkLength={50}
                onPressLink={link => openInMessageLink(link, link_token_enabled, link_token_whitelist)}
              >
                {text}
              </LinkedText>
            ) : null}
            <Caption>{formatTime(sent_at)}</Caption>
            {action && (
              <VrelButton testID="message.open" styleName="general md-vrel-button" onPress={() => runDeepLinkAction(action)}>
                {t('callToActionButtonText')}
              </VrelButton>
            )}
          </View>
        </ScrollView>
      </Screen>
    )
  },
)
