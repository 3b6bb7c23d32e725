import { getImageSize, useFailure } from '@app/kit'
import { useEffect, useEffectEvent, useState } from 'react'
import type { ImageRequireSource } from 'react-native'

export interface Size {
  width: number
  height: number
}

/**
 * Returns a picture's original size. After the source has changed, returns the old size until the new one is known. After a
 * failure, measures the picture again by itself, or when `measureAgain` is called.
 */
export function useNaturalSize(source?: { uri: string } | ImageRequireSource, onFail?: () => void) {
  const [natural, setNatural] = useState<Size>()
  const address = typeof source === 'number' ? source : source?.uri
  const { hasFailed, fail, tryAgain } = useFailure(address)
  const measure = useEffectEvent(() => getImageSize(source!))
  const reportFailure = useEffectEvent(() => {
    console.log('The size of a picture could not be read.')
    fail()
    onFail?.()
  })
  useEffect(() => {
    if (address === undefined || hasFailed) return undefined
    let isCurrent = true
    measure().then(
      size => {
        if (isCurrent) setNatural(size)
      },
      () => {
        if (isCurrent) reportFailure()
      },
    )
    return () => {
      isCurrent = false
    }
  }, [address, hasFailed])
  return { natural, measureAgain: tryAgain }
}
