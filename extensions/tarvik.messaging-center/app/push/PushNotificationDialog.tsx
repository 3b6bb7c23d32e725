import { checkNotifications, RESULTS } from '@app/device/permissions'
import { platform } from '@app/device/platform'
import { bindStyle, LOWER_INSET, ScrollView, Spinner, Text, View } from '@app/kit'
import { useEffect, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { ext } from '../names'
import { t } from '../texts'

interface PushNotificationDialogProps {
  /** Whether the customer has already seen this dialog, but has not switched on push messages. */
  isRepeated: boolean
  onActivateClicked: () => void
  onDoNotAskAgainClicked: () => void
  onNotNowClicked: () => void
  closeModal?: () => void
}

/** Keeps the last button above the home indicator. On Android, all modals end above the system's bar. */
const paddingBottom = platform.os === 'ios' ? LOWER_INSET : 0

const bullets = ['infoUpdate', 'infoSweepstake', 'infoCoupons'] as const

const Link = ({ text, testID, onPress, style }: { text: string; testID: string; onPress: () => void; style?: object }) => (
  <Text testID={testID} accessibilityRole="button" accessibilityLabel={text} onPress={onPress} style={{ padding: 12, ...style }}>
    {text}
  </Text>
)

/** Explains why push messages are useful, before the system asks for permission. */
export const PushNotificationDialog = bindStyle(ext('PushNotificationDialog'))<PushNotificationDialogProps>(props => {
  const { isRepeated, closeModal = () => undefined, style } = props
  const [isBlocked, setBlocked] = useState<boolean>()
  // Android reports "denied" both before it has asked for permission and after the customer has refused. If this dialog was shown
  // before, the customer has refused.
  const hasRefused = isBlocked || (isRepeated && platform.os === 'android')
  useEffect(() => {
    checkNotifications().then(
      ({ status }) => setBlocked(status === RESULTS.BLOCKED),
      () => setBlocked(false),
    )
  }, [])
  const answer = (act: () => void) => () => {
    act()
    closeModal()
  }
  if (isBlocked === undefined) {
    return (
      <View style={{ ...style.container, flex: 1 }}>
        <Spinner />
      </View>
    )
  }
  return (
    <ScrollView
      testID="pushDialog"
      style={{ backgroundColor: style.container?.backgroundColor }}
      contentContainerStyle={{ ...style.container, flexGrow: 1, paddingBottom }}
    >
      <View style={{ ...style.mainContentWrapper, gap: 20 }}>
        <VrelIcon
          iconName="notification_dialog_icon"
          defaultIcon="notifications"
          height={style.icon?.height}
          width={style.icon?.width}
          style={{ imageIconStyle: style.icon, iconStyle: style.icon }}
        />
        <Text accessibilityRole="header" style={style.title}>
          {t('pushNotificationDialog.title')}
        </Text>
        <View>
          {bullets.map(name => {
            const text = t(`pushNotificationDialog.${name}`)
            if (!text) return null
            return (
              <View key={name} styleName="horizontal v-center" style={{ marginVertical: 6 }}>
                <VrelIcon
                  iconName="notification_dialog_bullet_icon"
                  defaultIcon="checkbox-on"
                  height={style.bulletIcon?.height}
                  style={{ imageIconStyle: style.bulletIcon, iconStyle: style.bulletIcon }}
                />
                <VrelHtml html={text} styleName="" containerStyle={{ flexShrink: 1 }} customTagStyles={{ p: style.listText }} />
              </View>
            )
          })}
        </View>
        <VrelButton testID="pushDialog.activate" styleName="general lg-vrel-button" onPress={answer(props.onActivateClicked)}>
          {t('pushNotificationDialog.buttonText')}
        </VrelButton>
        {hasRefused && (
          <View styleName="vertical h-center">
            {isBlocked && <Text styleName="h-center">{t('pushNotificationDialog.linkToSettingsExplanationText')}</Text>}
            <Link
              testID="pushDialog.never"
              text={t('pushNotificationDialog.neverAskAgainText')}
              style={style.highlightedText}
              onPress={answer(props.onDoNotAskAgainClicked)}
            />
          </View>
        )}
      </View>
      <Link
        testID="pushDialog.later"
        text={t('pushNotificationDialog.closeButtonText')}
        style={style.highlightedText}
        onPress={answer(props.onNotNowClicked)}
      />
    </ScrollView>
  )
})
