import { kindOf } from '@app/resources'
import { useIsFocused } from '@react-navigation/native'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useStore } from 'brivola.redux/app/state'
import { useEffect } from 'react'
import { lookForPoints } from 'tarvik.loyalty/app/state/performReload'

/** Loads the points when the customer no longer shows their card, because the till may have booked a purchase. */
export function useCardAtTill(isShown: boolean) {
  const { dispatch, getState } = useStore()
  const isVisible = useIsFocused() && isShown
  useEffect(() => {
    if (!isVisible) return undefined
    return () => {
      if (!isAuthenticated(getState())) return
      dispatch(lookForPoints).catch(error => console.log('The points could not be loaded', kindOf(error)))
    }
  }, [isVisible, dispatch, getState])
}
