import type { ComponentProps } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'

const [mirrored, up, left] = [{ rotateY: '180deg' }, { translateY: -1 }, { translateX: -1 }]
const turned = (degrees: number) => ({ rotate: `${degrees}deg` })

/** The style transforms that turn a photo upright, by its EXIF orientation (how the camera was held). */
const corrections: Record<number, object[]> = {
  2: [mirrored],
  3: [turned(180)],
  4: [turned(180), mirrored],
  5: [turned(270), mirrored],
  6: [up, turned(90)],
  7: [up, left, turned(90), mirrored],
  8: [left, turned(270)],
}

type ImageProps = Pick<ComponentProps<typeof FastImage>, 'source' | 'style' | 'onError'> & { exifOrientation?: number }

/** Shows a photo the right way up. */
export const ExifOrientationCorrectedImage = ({ exifOrientation = 1, style, ...props }: ImageProps) => (
  <FastImage {...props} skipTransform style={{ transform: corrections[exifOrientation] ?? [], ...style }} />
)
