import { afterInteractions } from '@app/device/after-interactions'
import { isExpired, isInitialized, isValid, shouldRefresh, statusOf, useLoadWhenDue } from '@app/resources'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useRef } from 'react'
import { fetchTransferToken } from 'tarvik.auth/app/state/requests'
import { getTransferToken } from 'tarvik.auth/app/state/selectors'
import { useIsForeground } from 'tarvik.vrelmont/app/device/timing'

const CARD_PERMISSIONS = ['edit_user', 'read_user', 'read_cms_instance', 'edit_cms_instance']

/**
 * Returns the token for the card's codes. An expired token is replaced when the card opens, and when the app returns to the
 * foreground. Until the new one is loaded, the card shows the old one.
 */
export function useTransferToken(isNeeded: boolean) {
  const dispatch = useDispatch()
  const stored = useSelector(state => getTransferToken(state, CARD_PERMISSIONS))
  const latest = useRef(stored)
  latest.current = stored

  const load = useCallback(() => {
    const { busy } = statusOf(latest.current)
    const isFresh = isValid(latest.current) && !isExpired(latest.current)
    if (!isNeeded || busy || isFresh) return undefined
    // Ignores the error, because the failure is also recorded in the token's load status.
    return afterInteractions(() => dispatch(fetchTransferToken(CARD_PERMISSIONS)).catch(() => undefined))
  }, [dispatch, isNeeded])

  const isShown = useIsForeground() && isNeeded
  useLoadWhenDue(isShown, shouldRefresh(stored), () => {
    if (isShown) load()
  })

  const hasFailed = isInitialized(stored) && !statusOf(stored).busy
  const token = stored.token ?? ''
  const state = !isNeeded || token ? 'ready' : hasFailed ? 'failed' : 'loading'
  return { state, token: isNeeded ? token : undefined, load } as const
}
