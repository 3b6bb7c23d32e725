import type { ScreenComponent } from '@app/framework'
import { Screen, Text, View, variable } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { useSelector } from 'brivola.redux/app/state'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { getIsInternetAvailable } from '../state/selectors'
import { RetryButton } from './RetryButton'

/** Aligns the message with the title, next to the icon. */
const besideIcon = { marginLeft: 39 }

/** Shown instead of every screen that needs the internet. */
export const OfflineModeScreen = () => (
  <Screen testID="screen.offline">
    <View styleName="lg-gutter-top md-gutter-horizontal v-start">
      <View styleName="horizontal v-center">
        <VrelIcon defaultIcon="about" color={variable('featuredColor')} />
        <Text styleName="bold-font md-gutter-left">{I18n.t('tarvik.auth.loginScreen.offlineModeTitle')}</Text>
      </View>
      <Text styleName="sm-gutter-top" style={besideIcon}>
        {I18n.t('tarvik.auth.loginScreen.offlineModeMessage')}
      </Text>
    </View>
    <RetryButton />
  </Screen>
)

/** Folders work offline, because they only open other screens. */
const isFolder = (routeName = '') => routeName.includes('brivola.sub-navigation')

/** Replaces a screen while the app is offline, unless its component has `offlineModeCapable`. */
export const withOfflineMode = (Screen: ScreenComponent): ScreenComponent =>
  function ExtendOfflineMode(props: { route?: { name?: string } }) {
    const isOnline = useSelector(getIsInternetAvailable) === true
    return isOnline || Screen.offlineModeCapable || isFolder(props.route?.name) ? <Screen {...props} /> : <OfflineModeScreen />
  }
