import { afterInteractions } from '@app/device/after-interactions'
import { hasLoaded, isBusy, isInitialized, shouldRefresh } from '@app/resources'
import { getAppSettingsAnswer, getExtensionSettingsAnswer, getVrelSettings } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { useStartRetry } from 'tarvik.auth/app/start/useSettings'
import { fetchBannerData } from 'tarvik.vrelmont/app/state/actions'
import { getBannerByKey, getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { toSection } from './sectionOrder'

export const HOME_BANNER = 'banner1'

/** The customer's points and card matter more than the banner. So after this time, the screen no longer waits for it. */
const BANNER_DELAY_MS = 3000

const needed = [getAppSettingsAnswer, getExtensionSettingsAnswer, getCustomerRelationship]

/** Returns whether the data for the home screen are loaded, and a function that tries again after a failure. */
export function useHomeResources() {
  const dispatch = useDispatch()
  const { isRetrying, tryAgain } = useStartRetry()
  const isOnline = useSelector(getIsInternetAvailable) === true
  const order = useSelector(state => getVrelSettings(state, 'loyalty')?.loyalty_component_order)
  const banner = useSelector(state => getBannerByKey(state, HOME_BANNER))
  const hasBanner = Array.isArray(order) && order.some(entry => toSection(entry).name === 'appBanner')
  const [isBannerLate, setBannerLate] = useState(false)
  const isBannerReady = !hasBanner || isInitialized(banner) || isBannerLate
  const isLoading = useSelector(state => needed.some(read => isBusy(read(state))))
  const isComplete = useSelector(state => needed.every(read => hasLoaded(read(state))))

  useEffect(() => {
    if (!hasBanner) return undefined
    const timer = setTimeout(() => setBannerLate(true), BANNER_DELAY_MS)
    return () => clearTimeout(timer)
  }, [hasBanner])

  useEffect(() => {
    if (!hasBanner || !shouldRefresh(banner)) return undefined
    return afterInteractions(() => dispatch(fetchBannerData(HOME_BANNER)).catch(() => undefined))
  }, [dispatch, hasBanner, banner])

  return {
    isOnline,
    /** Stays true during a reload, so that the rewards and the button for the customer's card stay visible. */
    hasContent: !isOnline || (isComplete && isBannerReady),
    hasFailed: isOnline && !isComplete && !isLoading && !isRetrying,
    tryAgain,
  }
}
