import { hasExtension } from '@app/framework'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { hasVisibleScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../names'
import { checkinIBeacon } from '../points/checkinIBeacon'
import { t } from '../texts'
import { CollectOption, HomeButton } from './CollectOption'
import type { SectionProps } from './homeSettings'

export function CheckinSection({ home }: SectionProps) {
  const dispatch = useDispatch()
  const isAllowed = Boolean(useSelector(getAppSettings)?.allow_checkins)
  if (!isAllowed || !hasExtension('tarvik.ibeacon')) return null
  return (
    <CollectOption
      home={home}
      testID="button.checkin"
      iconName="checkin"
      defaultIcon="my-location"
      text={t('checkinButtonText')}
      title={t('checkinCardSectionTitle')}
      description={t('checkinCardSectionDescription')}
      action={t('checkinCardSectionAction')}
      onPress={() => dispatch(checkinIBeacon(home.refreshLoyaltyContent))}
    />
  )
}

const PROMISED_POINTS = 10

export function InstagramSection({ home }: SectionProps) {
  const hasOwnTab = useSelector(state => hasVisibleScreen(state, ext('InstagramPostingScreen')))
  if (!home.features.instagramPostingEnabled || hasOwnTab) return null
  return (
    <CollectOption
      home={home}
      testID="button.instagram"
      iconName="instagram"
      defaultIcon="instagram"
      text={t('instagramButtonText')}
      title={t('instagramCardSectionTitle')}
      description={t('instagramCardSectionDescription', { count: PROMISED_POINTS })}
      action={t('instagramCardSectionAction')}
      onPress={() => navigateTo(ext('InstagramPostingScreen'))}
    />
  )
}

export function FriendInviteSection({ home }: SectionProps) {
  const points = useSelector(state => getVrelSettings(state, 'friend-invites')?.inviter_accept_points)
  if (!home.features.friendInvitesEnabled) return null
  return (
    <CollectOption
      home={home}
      testID="button.friendInvite"
      iconName="friend_invite"
      defaultIcon="add-friend"
      text={t('friendInviteButtonText')}
      title={t('friendInviteCardSectionTitle')}
      description={points ? t('friendInviteCardSectionDescription') : t('friendInviteModalDescription', { count: 0 })}
      action={t('friendInviteCardSectionAction')}
      onPress={home.inviteFriends}
    />
  )
}

const open = () => NavigationStacks.openStack(NAV_APP_SCREENS_STACK, {}, 'tarvik.stripe.PurchasePointsScreen')

export const BuyPointsSection = () =>
  hasExtension('tarvik.stripe') ? (
    <HomeButton testID="button.buyPoints" text={t('loyaltyScreen.stripePaymentButtonText')} onPress={open} />
  ) : null
