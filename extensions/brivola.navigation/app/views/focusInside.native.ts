import { useRef } from 'react'
import type { View } from 'react-native'

/** Does nothing, because phones move the focus themselves. */
export const useFocusInside = (_isCovered: boolean, _isOpenedLater: boolean) => useRef<View>(null)

export const withoutRing: object = {}
