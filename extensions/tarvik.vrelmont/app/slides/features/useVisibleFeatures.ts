import { appState } from '@app/device/app-state'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useRef, useState } from 'react'
import { getUser, getVrelSettings, isDeviceUser as isDevice } from 'tarvik.auth/app/state/selectors'
import { getInviteCodeRedeemability } from 'tarvik.loyalty/app/relationship/selectors'
import { hasPushPermission } from 'tarvik.messaging-center/app/push/permission'
import { AsyncStorageUtils } from '../../storage/AsyncStorageUtils'
import type { FeatureType } from './catalogue'

const keyOf = (type: FeatureType) => `dismissed_feature_slide:${type}`

/** The slides that make sense for this customer on this device, without those he closed for good. */
export function useVisibleFeatures() {
  const [visible, setVisible] = useState<FeatureType[]>([])
  const isDeviceUser = useSelector((state: any) => isDevice(getUser(state)))
  const hasInvites = useSelector((state: any) => Boolean(getVrelSettings(state, 'friend-invites')))
  const canRedeemCode = useSelector(getInviteCodeRedeemability)

  const check = useCallback(async (type: FeatureType, isWanted: () => unknown) => {
    if (await AsyncStorageUtils.getItem(keyOf(type))) return
    const isShown = Boolean(await isWanted())
    setVisible(types => {
      if (types.includes(type) === isShown) return types
      return isShown ? [...types, type] : types.filter(entry => entry !== type)
    })
  }, [])
  const checkPush = useCallback(() => check('notification', async () => !(await hasPushPermission())), [check])

  useEffect(() => void check('signup', () => isDeviceUser), [check, isDeviceUser])
  useEffect(() => {
    if (hasInvites) check('friend-invite-code', () => canRedeemCode)
  }, [check, hasInvites, canRedeemCode])

  const last = useRef(appState.current())
  useEffect(() => {
    checkPush()
    return appState.on(state => {
      if (state === 'active' && last.current !== 'active') checkPush()
      last.current = state
    })
  }, [checkPush])

  function dismiss(type: FeatureType) {
    setVisible(types => types.filter(entry => entry !== type))
    AsyncStorageUtils.setItem(keyOf(type), true)
  }
  return { visible, dismiss }
}
