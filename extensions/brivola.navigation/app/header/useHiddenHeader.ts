import { variable } from '@app/kit'
import { useLayoutEffect } from 'react'
import type { ScreenProps } from '../routing/routeParams'
import { useStatusBarOn } from './useStatusBarOn'

/** Hides the header and its back button, for example on screens that customers must not leave. */
export function useHiddenHeader(navigation: ScreenProps['navigation'], isHidden = true) {
  useLayoutEffect(() => navigation.setOptions({ headerShown: !isHidden }), [navigation, isHidden])
  useStatusBarOn(variable('backgroundColor'), isHidden)
}
