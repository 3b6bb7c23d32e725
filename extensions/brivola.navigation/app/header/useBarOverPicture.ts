import { pushStatusBar } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** Scroll position in px at which the text below the smallest pictures comes close to the bar. */
const PICTURE_END = 130

interface PageWithPicture {
  /** The page begins with a picture, and the bar lies on top of it. */
  isOverPicture: boolean
  /** Identifies the content. With new content the page starts at the top again. */
  id?: string
  /** Scroll position in px at which the picture has left the bar. */
  pictureEnd?: number
}

/** Returns whether the bar is still on top of the page's picture. The phone's status bar is light for as long. */
export function useBarOverPicture({ isOverPicture, id = 'page', pictureEnd = PICTURE_END }: PageWithPicture) {
  const isFocused = useIsFocused()
  const [scrolledDown, setScrolledDown] = useState<string>()
  const isClear = isOverPicture && scrolledDown !== id
  useEffect(() => (isClear && isFocused ? pushStatusBar('light-content') : undefined), [isClear, isFocused])

  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { y } = nativeEvent.contentOffset
      if (y !== pictureEnd) setScrolledDown(y > pictureEnd ? id : undefined)
    },
    [id, pictureEnd],
  )
  return { isClear, onScroll }
}
