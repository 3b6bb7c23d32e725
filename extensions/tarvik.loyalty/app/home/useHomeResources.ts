import { afterInteractions } from '@app/device/after-interactions'
import { network } from '@app/device/network'
import { isBusy, isError, isInitialized, isValid } from '@app/resources'
import { getAppSettingsAnswer, getExtensionSettingsAnswer, getVrelSettings } from '@app/shell/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef } from 'react'
import { fetchAppSettings, fetchCustomerRelationship, fetchExtensionSettings } from 'tarvik.auth/app/state/requests'
import { fetchBannerData } from 'tarvik.vrelmont/app/state/actions'
import { getBannerByKey, getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { toSection } from './sectionOrder'

export const HOME_BANNER = 'banner1'

const isSettled = (answer: unknown) => !isBusy(answer) && isInitialized(answer) && isValid(answer)
const hasFailed = (answer: unknown) => !isBusy(answer) && isError(answer)
/** Its state lies in the store, where the home sees it. */
const unwaited = (load: Promise<unknown>) => load.catch(() => undefined)

/** What the home needs from the server before it can show anything, and what to do when that has failed. */
export function useHomeResources() {
  const dispatch = useDispatch()
  const isOnline = useSelector(getIsInternetAvailable) === true
  const order = useSelector(state => getVrelSettings(state, 'loyalty')?.loyalty_component_order)
  const banner = useSelector(state => getBannerByKey(state, HOME_BANNER))
  const needed = [
    { answer: useSelector(getAppSettingsAnswer), load: () => dispatch(fetchAppSettings()) },
    { answer: useSelector(getCustomerRelationship), load: () => dispatch(fetchCustomerRelationship()) },
    { answer: useSelector(getExtensionSettingsAnswer), load: () => dispatch(fetchExtensionSettings()) },
  ]
  const hasBanner = Array.isArray(order) && order.some(entry => toSection(entry).name === 'appBanner')
  const isBannerReady = !hasBanner || isSettled(banner) || hasFailed(banner)

  // biome-ignore lint/correctness/useExhaustiveDependencies: what the start has not loaded is asked for once
  useEffect(() => {
    const relationship = needed[1]?.answer
    if (isBusy(relationship) || (isInitialized(relationship) && !isError(relationship))) return undefined
    return afterInteractions(() => unwaited(dispatch(fetchCustomerRelationship())))
  }, [])

  useEffect(() => {
    if (!hasBanner || isInitialized(banner)) return undefined
    return afterInteractions(() => unwaited(dispatch(fetchBannerData(HOME_BANNER))))
  }, [dispatch, hasBanner, banner])

  const failed = needed.filter(({ answer }) => hasFailed(answer))
  const tryAgain = () => {
    for (const { load } of failed) unwaited(load())
  }
  const latest = useRef(tryAgain)
  latest.current = tryAgain
  useEffect(() => {
    let isKnown = false
    // What was asked for without a connection comes with it: nobody has to ask for it again himself.
    return network.on(({ isConnected }) => {
      if (isKnown && isConnected) latest.current()
      isKnown = true
    })
  }, [])

  return {
    isOnline,
    isReady: !isOnline || (needed.every(({ answer }) => isSettled(answer)) && isBannerReady),
    hasFailed: isOnline && failed.length > 0,
    tryAgain,
  }
}
