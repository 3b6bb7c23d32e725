/*
 * Renders an underlined text link to the screen with the expiring points. It checks no setting
 * itself, so whoever places it decides whether it appears. Its look comes from the theme styles of
 * LoyaltyScreen.
 */
import { bindStyle, Text, TouchableOpacity, View } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { ext } from '../../names'
import { t } from '../../texts'

export const ExpiringPointsSection = bindStyle(ext('LoyaltyScreen'))(({ style }: { style?: any }) => (
  <TouchableOpacity
    testID="button.expiringPoints"
    accessibilityRole="button"
    styleName="md-gutter-top md-gutter-bottom"
    style={{ alignItems: 'center' }}
    onPress={() => navigateTo(ext('PointExpirationScreen'))}
  >
    <View style={style.underlineStyle}>
      <Text style={style.dashboardTextStyle}>{t('expiringPoints.expireViewButtonText')}</Text>
    </View>
  </TouchableOpacity>
))
