import { pushStatusBar } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** By then the text below the lowest pictures has come close to the bar. */
const PICTURE_END = 130

interface PageWithPicture {
  /** The page begins with a picture, and the bar lies on it. */
  isOverPicture: boolean
  /** Of what is shown: the next one begins at its top again. */
  id?: string
  /** So far down the picture has left the bar. */
  pictureEnd?: number
}

/** Whether a clear bar is still over the page's picture; the phone's own bar is light as long. */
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
