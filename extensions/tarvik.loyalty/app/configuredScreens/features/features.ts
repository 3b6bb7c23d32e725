import type { State } from '@app/resources'
import { anyRecord, listOf } from '@app/settings/readers'
import { getVrelSettings } from '@app/settings/selectors'
import { getInviteCodeRedeemability } from 'brivola.application/app/customer/relationship'
import { getUser, isDeviceUser as isDevice } from 'brivola.application/app/customer/selectors'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { openLogin } from 'tarvik.auth/app/login/openLogin'
import {
  arePushMessagesPossible,
  hasPushPermission,
  requestPushPermissionManually,
} from 'tarvik.messaging-center/app/push/permission'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { t } from 'tarvik.vrelmont/app/texts'

type FeatureType = 'notification' | 'friend-invite-code' | 'signup'

export interface FeatureSlide {
  type: FeatureType
  title: string
  description: string
  buttonLabel: string
  iconName: string
  iconUrl?: string
  /** If this returns an action, the action is dispatched. */
  onPress: () => unknown
}

/** All slides that suggest a feature of the app to the customer, in their default order. */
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
    onPress: openLogin,
  },
]

/** Returns the slides that apply to the customer. The client's settings can select, sort and reword them. */
export function shownSlides(catalogue: FeatureSlide[], visible: string[], features: Partial<FeatureSlide>[]): FeatureSlide[] {
  const possible = catalogue.filter(slide => visible.includes(slide.type))
  if (!features.length) return possible
  // Leaves out null, which would override the slide's own texts.
  return (listOf(anyRecord)(features) ?? []).flatMap(feature => {
    const slide = possible.find(entry => entry.type === feature.type)
    return slide ? [{ ...slide, ...feature }] : []
  })
}

const keyOf = (type: FeatureType) => `dismissed_feature_slide:${type}`

/** Returns the types of the slides that apply to this customer and device. Leaves out those that the customer has dismissed. */
export function useVisibleFeatures() {
  const [visible, setVisible] = useState<FeatureType[]>([])
  const isDeviceUser = useSelector((state: State) => isDevice(getUser(state)))
  const hasInvites = useSelector((state: State) => Boolean(getVrelSettings(state, 'friend-invites')))
  const canRedeemCode = useSelector(getInviteCodeRedeemability)

  const check = useCallback(async (type: FeatureType, isUseful: () => unknown) => {
    if (await AsyncStorageUtils.getItem(keyOf(type))) return
    const isShown = Boolean(await isUseful())
    setVisible(types => {
      if (types.includes(type) === isShown) return types
      return isShown ? [...types, type] : types.filter(entry => entry !== type)
    })
  }, [])

  useEffect(() => void check('signup', () => isDeviceUser), [check, isDeviceUser])
  useEffect(() => {
    if (hasInvites) check('friend-invite-code', () => canRedeemCode)
  }, [check, hasInvites, canRedeemCode])

  // Checks again whenever the screen is shown, because the customer may have changed the device's settings.
  useOnVisit(() => check('notification', async () => (await arePushMessagesPossible()) && !(await hasPushPermission())))

  function dismiss(type: FeatureType) {
    setVisible(types => types.filter(entry => entry !== type))
    AsyncStorageUtils.setItem(keyOf(type), true)
  }
  return { visible, dismiss }
}
