import { pushStatusBar } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** Scroll position in px at which the text below a small picture comes close to the header. */
const PICTURE_END = 130

interface PageWithPicture {
  /** Set if the page begins with a picture and the header is drawn on top of it. */
  isOverPicture: boolean
  /** Identifies the page's content. When it changes, the page is scrolled to the top again. */
  id?: string
  /** Scroll position in px at which the picture is no longer behind the header. */
  pictureEnd?: number
}

/**
 * Returns whether the header is still on top of the page's picture. Until the customer scrolls past the picture, the status bar
 * has light texts.
 */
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
