import { useBusy } from '@app/framework'
import { pushStatusBar, readableOn, variable } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useEffect, useLayoutEffect } from 'react'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { logout } from '../state/actions'

const BLACK = '#000000'

/** Makes the status bar readable on the given background. */
export function useStatusBarOn(background: string, isNeeded = true) {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isNeeded || !isFocused) return undefined
    const isLight = readableOn(background, BLACK, '') === BLACK
    return pushStatusBar(isLight ? 'dark-content' : 'light-content')
  }, [background, isNeeded, isFocused])
}

/** Hides the header and its back button, for example on screens that customers must not leave. */
export function useHiddenHeader(navigation: ScreenProps['navigation'], isHidden = true) {
  useLayoutEffect(() => navigation.setOptions({ headerShown: !isHidden }), [navigation, isHidden])
  useStatusBarOn(variable('backgroundColor'), isHidden)
}

/** `leave` signs the customer out, which restarts the app. Until then, further presses are ignored. */
export function useLogout(delayInMs = 0) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const leave = () =>
    run(async () => {
      await delay(delayInMs / 1000)
      dispatch(logout())
      return 'leaving'
    })
  return { isLeaving: isBusy, leave }
}
