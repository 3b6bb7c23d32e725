import { Screen, Text, View } from '@app/kit'
import { t } from 'tarvik.auth/app/texts'
import { VrelIcon } from '../buttons/VrelIcon'

/** The message stands below the title, not below the icon. */
const besideIcon = { marginLeft: 39 }

/** Stands in for every screen that needs the internet. */
export const OfflineModeScreen = () => (
  <Screen testID="screen.offline">
    <View styleName="lg-gutter-top md-gutter-horizontal v-start">
      <View styleName="horizontal v-center">
        <VrelIcon defaultIcon="about" />
        <Text styleName="bold-font md-gutter-left">{t('loginScreen.offlineModeTitle')}</Text>
      </View>
      <Text styleName="sm-gutter-top" style={besideIcon}>
        {t('loginScreen.offlineModeMessage')}
      </Text>
    </View>
  </Screen>
)
