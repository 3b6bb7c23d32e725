import { announce, fontOf, readableOn, Text, Title, View, variable } from '@app/kit'
import { NavigationContext } from '@react-navigation/native'
import { I18n } from 'brivola.i18n/app/I18n'
import { useSelector } from 'brivola.redux/app/state'
import { useContext, useEffect, useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { getIsInternetAvailable } from '../state/selectors'
import { RetryButton } from './RetryButton'

interface OfflineNoticeProps {
  title?: string
  message?: string
  style?: { container?: object; icon?: object; title?: object; message?: object }
}

/** Aligns the message with the title, next to the icon. */
const BESIDE_ICON = 39

const createStyle = (overrides: OfflineNoticeProps['style']) => ({
  container: { margin: variable('mediumGutter'), ...overrides?.container },
  // The icons of a dark header can be invisible on the page.
  icon: {
    color: readableOn(variable('backgroundColor'), variable('brivola.navigation.navBarIconsColor'), variable('text.color')),
    ...overrides?.icon,
  },
  title: { ...fontOf('title'), marginLeft: variable('mediumGutter'), ...overrides?.title },
  message: { marginTop: variable('smallGutter'), marginLeft: BESIDE_ICON, ...overrides?.message },
})

export function OfflineNotice({ style: overrides, ...texts }: OfflineNoticeProps) {
  const isOnline = useSelector(getIsInternetAvailable)
  const [style] = useState(() => createStyle(overrides))
  const title = texts.title || I18n.t('tarvik.auth.loginScreen.offlineModeTitle')
  const message = texts.message || I18n.t('tarvik.auth.loginScreen.offlineModeMessage')
  const screen = useContext(NavigationContext)
  useEffect(() => {
    // Other tabs may contain the same notice.
    if (!isOnline && screen?.isFocused() !== false) announce(`${title}: ${message}`)
  }, [isOnline, screen, title, message])
  if (isOnline) return null
  return (
    <View testID="offlineNotice" accessibilityRole="alert" style={style.container}>
      <View styleName="horizontal v-center">
        <VrelIcon defaultIcon="about" style={{ iconStyle: style.icon }} />
        <Title style={style.title}>{title}</Title>
      </View>
      <Text style={style.message}>{message}</Text>
      <RetryButton />
    </View>
  )
}

/** While the app is offline, configured screens only show components that have this flag. */
OfflineNotice.offlineModeCapable = true
