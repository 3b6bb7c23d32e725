import { pushStatusBar, readableOn } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'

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
