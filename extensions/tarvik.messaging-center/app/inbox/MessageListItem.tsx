import { memoWithTexts } from '@app/framework'
import { bindStyle, Caption, Icon, Subtitle, TouchableOpacity, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { LinkedText } from 'tarvik.core-ui/app/linkedText/LinkedText'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../names'
import { t } from '../texts'
import type { InboxEntry } from './inbox'
import { openInMessageLink } from './openInMessageLink'
import { SwipeRow } from './SwipeRow'

interface MessageListItemProps {
  item: InboxEntry
  onDeletePress?: (id: InboxEntry['id']) => void
}

const Row = bindStyle(ext('MessageListItem'))<MessageListItemProps>(({ item, onDeletePress, style }) => {
  const { title, text, sent_at } = item.message ?? {}
  const { link_token_enabled, link_token_whitelist } = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const button = (
    <TouchableOpacity
      testID={`message.delete.${item.id}`}
      accessibilityRole="button"
      accessibilityLabel={[t('messageListScreen.deleteAlertButtonConfirm'), title].filter(Boolean).join(': ')}
      style={style.swipeDeleteButton}
      onPress={() => onDeletePress?.(item.id)}
    >
      <Icon name="trash" color={style.swipeButtonIconColor} />
    </TouchableOpacity>
  )
  return (
    <SwipeRow action={button} actionWidth={style.swipeDeleteButton?.width ?? 80}>
      <TouchableOpacity
        testID={`message.${item.id}`}
        accessibilityRole="button"
        // On phones, screen readers skip the delete button, because it is transparent until the row is pulled aside.
        accessibilityActions={[{ name: 'delete', label: t('messageListScreen.deleteAlertButtonConfirm') }]}
        onAccessibilityAction={() => onDeletePress?.(item.id)}
        onPress={() => navigateTo(ext('MessageDetailScreen'), { message: item })}
      >
        <View style={{ padding: 15, gap: 5 }}>
          {title ? (
            <Subtitle numberOfLines={2} style={style.title}>
              {title}
            </Subtitle>
          ) : null}
          {text ? (
            <LinkedText
              isInButton
              numberOfLines={5}
              linkStyle={{ color: style.featuredColor }}
              maxLinkLength={35}
              onPressLink={link => openInMessageLink(link, link_token_enabled, link_token_whitelist)}
            >
              {text}
            </LinkedText>
          ) : null}
          <Caption>{formatTime(sent_at)}</Caption>
        </View>
      </TouchableOpacity>
    </SwipeRow>
  )
})

export const MessageListItem = memoWithTexts(Row)
