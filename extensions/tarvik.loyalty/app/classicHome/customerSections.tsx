import { bindStyle, Divider, LINEHEIGHT_FACTOR, Text, TouchableOpacity, View, variable } from '@app/kit'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import type { UserStatus } from 'brivola.application/app/customer/relationship'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { ProfileImage } from 'tarvik.auth/app/profile/ProfileImage'
import { hasVisibleScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../names'
import { CustomerFailure, isProfileMissing } from '../points/CustomerFailure'
import { ProfileComponent } from '../points/ProfileComponent'
import { t } from '../texts'
import { CollectOption, HomeButton } from './CollectOption'
import type { SectionProps } from './homeSettings'
import { VrelProfile } from './VrelProfile'

const BIG_PHOTO = 120
const SMALL_PHOTO = 85

/** Shows the customer's name, photo and points. */
export function ProfileSection({ home }: SectionProps) {
  const isKnown = useSelector(getUser) !== undefined
  const isMissing = useSelector(isProfileMissing)
  const statuses = useSelector(getUserStatus)
  const { profileComponentLayout: layout } = home.screen
  if (!['big', 'small'].includes(layout)) return null
  if (!isKnown) return isMissing ? <CustomerFailure /> : null

  const actions = { openAccountScreen: home.openAccountScreen, openActivityFeedModal: home.openActivityFeed }
  const photo = (imageHeight: number, userStatus?: UserStatus[]) => () => (
    <Photo imageHeight={imageHeight} userStatus={userStatus} onPress={home.openAccountScreen} />
  )
  if (layout === 'big') return <ProfileComponent {...actions} renderProfileImage={photo(BIG_PHOTO, statuses)} />
  return <VrelProfile {...actions} renderProfileImage={photo(SMALL_PHOTO)} />
}

function Photo({ imageHeight, userStatus, onPress }: { imageHeight: number; userStatus?: UserStatus[]; onPress: () => void }) {
  const isEnabled = Boolean(useSelector(getAppSettings)?.enable_profile_picture)
  const hidesStatus = useSelector(state => getVrelSettings(state, 'loyalty')?.hide_user_profile_status === true)
  const uri = useSelector(getUser)?.photos?.[0]?.photo_url
  if (!isEnabled) return null
  return (
    <TouchableOpacity
      testID="profile.photo"
      accessibilityRole="button"
      accessibilityLabel={t('navigationBarItem.label')}
      styleName="md-gutter-vertical"
      onPress={onPress}
    >
      <ProfileImage uri={uri} imageHeight={imageHeight} userStatus={hidesStatus ? undefined : userStatus} />
    </TouchableOpacity>
  )
}

/** A button that opens the customer's card. This is the only section that works offline. */
export function CustomerCardSection({ home }: SectionProps) {
  if (!home.canShowCard) return null
  return (
    <CollectOption
      home={home}
      testID="button.loyaltyCard"
      iconName="show_loyalty_card"
      defaultIcon="loyalty-card"
      text={t('showLoyaltyCardButtonText')}
      title={t('loyaltyCardCardSectionTitle')}
      description={t('loyaltyCardCardSectionDescription')}
      action={t('showLoyaltyCardButtonText')}
      onPress={home.showLoyaltyCard}
    />
  )
}

/** A link to the history of the customer's points. */
export function HistorySection({ home }: SectionProps) {
  const hasOwnTab = useSelector(state => hasVisibleScreen(state, ext('ActivityFeedScreen')))
  const { showActivityFeed, serverOrder } = home.features
  if (!showActivityFeed || home.screen.activityFeedLocation !== 'loyalty' || (!serverOrder && hasOwnTab)) return null
  return (
    <TouchableOpacity testID="button.activityFeed" accessibilityRole="button" onPress={home.openActivityFeed}>
      <Divider styleName="line" />
      <Text
        testID="loyalty.bottom"
        styleName="h-center lg-gutter-bottom lg-gutter-top"
        style={{ lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR }}
      >
        {t('activityFeedCaption')}
      </Text>
    </TouchableOpacity>
  )
}

export const ExpiringPointsSection = bindStyle(ext('LoyaltyScreen'))(({ style }) => (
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

export function PromotionCodesSection({ home }: SectionProps) {
  const isShown = Boolean(useSelector(getAppSettings)?.show_promo_codes)
  if (!isShown || home.screen.collectPointsLayout !== 'button') return null
  return (
    <HomeButton
      testID="button.promotionCodes"
      iconName="promo_code_disclosure"
      defaultIcon="products"
      text={t('promotionCodeText')}
      onPress={() => navigateTo(ext('PromoCodeListScreen'))}
    />
  )
}
