import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { layOutCard, type Size } from './cardDefinition'

interface CardSizeUse {
  width?: number
  height?: number
  isOnGenericScreen: boolean
  horizontalOffset: number
  orientation?: string
  hasPicture: boolean
}

/** The proportions of a card that has no picture. */
const HEIGHT_BY_WIDTH = 3 / 5

/**
 * Returns the card's size. On the sheet that slides over a screen, width and height are given. On a configured screen, the card
 * is as wide as its container, and its height comes from its picture.
 */
export function useCardSize({ width, height, isOnGenericScreen, horizontalOffset, orientation, hasPicture }: CardSizeUse) {
  const [measured, setMeasured] = useState(0)
  const [pictureHeight, setPictureHeight] = useState(0)
  const box: Size | undefined = width && height ? { width, height } : undefined

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (isOnGenericScreen) setMeasured(layout.width + 2 * layout.x - 2 * horizontalOffset)
  }
  const onPictureSize = (size: Size) => setPictureHeight(former => former || size.height)

  if (box && !isOnGenericScreen) return { box, ...layOutCard(box, orientation), onLayout, onPictureSize }
  const areaHeight = hasPicture ? pictureHeight : measured * HEIGHT_BY_WIDTH
  const area = { width: measured, height: areaHeight }
  return { box, area, transform: undefined, onLayout, onPictureSize }
}
