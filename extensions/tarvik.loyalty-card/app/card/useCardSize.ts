import { useEffect, useState } from 'react'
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

/** The proportions of a card whose picture is missing or can't be loaded. */
const defaultHeightByWidth = (orientation = 'landscape') => (orientation === 'landscape' ? 3 / 5 : 5 / 3)

/** At the till, the card's code matters more than its picture. So after this time, the card no longer waits for the picture. */
const PICTURE_DELAY_MS = 3000

/**
 * Returns the card's size. On the sheet that slides over a screen, width and height are given. On a configured screen, the client
 * can set them, too. Otherwise, the card is as wide as its container, and has the proportions of its picture.
 */
export function useCardSize({ width, height, isOnGenericScreen, horizontalOffset, orientation, hasPicture }: CardSizeUse) {
  const [measured, setMeasured] = useState(0)
  const [heightByWidth, setHeightByWidth] = useState(0)
  const [hasFailed, setFailed] = useState(false)
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PICTURE_DELAY_MS)
    return () => clearTimeout(timer)
  }, [])
  const box: Size | undefined = width && height ? { width, height } : undefined

  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (!box) setMeasured(layout.width + 2 * layout.x - 2 * horizontalOffset)
  }
  const onPictureSize = (size: Size) => setHeightByWidth(former => former || size.height / size.width)
  const onPictureFail = () => setFailed(true)
  const events = { onLayout, onPictureSize, onPictureFail }

  if (box && !isOnGenericScreen) return { box, ...layOutCard(box, orientation), ...events }
  const isLoading = hasPicture && !hasFailed && !isLate
  const areaHeight = measured * (heightByWidth || (isLoading ? 0 : defaultHeightByWidth(orientation)))
  return { box, area: box ?? { width: measured, height: areaHeight }, transform: undefined, ...events }
}
