import { openInModal } from 'brivola.navigation/app/stacks/ModalScreens'
import { requestPushPermissionManually } from 'tarvik.messaging-center/app/push/permission'
import { openInGlobalModal } from '../../modal/openInGlobalModal'
import { t } from '../../texts'

export type FeatureType = 'notification' | 'friend-invite-code' | 'signup'

export interface FeatureSlide {
  type: FeatureType
  title: string
  description: string
  buttonLabel: string
  iconName: string
  iconUrl?: string
  /** A result is dispatched. */
  onPress: () => unknown
}

/** What customers may be asked to do, in this order. */
export const featureSlides = (): FeatureSlide[] => [
  {
    type: 'notification',
    title: t('featureSlider.notification.title'),
    description: t('featureSlider.notification.description'),
    buttonLabel: t('featureSlider.notification.buttonLabel'),
    iconName: 'bell',
    onPress: () => requestPushPermissionManually(),
  },
  {
    type: 'friend-invite-code',
    title: t('featureSlider.friendInviteCode.title'),
    description: t('featureSlider.friendInviteCode.description'),
    buttonLabel: t('featureSlider.friendInviteCode.buttonLabel'),
    iconName: 'friends',
    onPress: () => openInGlobalModal('FriendInviteRedeemModal', { autoFocus: true }, 'middle'),
  },
  {
    type: 'signup',
    title: t('featureSlider.signup.title'),
    description: t('featureSlider.signup.description'),
    buttonLabel: t('featureSlider.signup.buttonLabel'),
    iconName: 'user-check',
    onPress: () => openInModal('tarvik.auth.GenericAuthScreen', { configurationKey: 'login_screen_1' }),
  },
]

/** The client may choose, order and reword the slides; which of them make sense for the customer is not his to say. */
export function shownSlides(catalogue: FeatureSlide[], visible: string[], features: Partial<FeatureSlide>[]): FeatureSlide[] {
  const possible = catalogue.filter(slide => visible.includes(slide.type))
  if (!features.length) return possible
  return features.flatMap(feature => {
    const slide = possible.find(entry => entry.type === feature.type)
    return slide ? [{ ...slide, ...feature }] : []
  })
}
