import { type AnyProps, bindStyle } from '@app/kit'
import { useMemo } from 'react'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { ext } from '../names'

export interface PointPoolPicture {
  image?: string
  /** Lowest number of points for this picture. `display_until` is the highest. */
  display_from?: number
  display_until?: number
}

interface PointPoolImageProps extends AnyProps {
  points: number
  images: PointPoolPicture[]
}

/**
 * Returns the lowest or highest number of points for which a picture is shown. By default, this is the picture's index: the first
 * picture is for 0 points, the second for 1.
 */
const bound = (picture: PointPoolPicture, name: 'display_from' | 'display_until', index: number) =>
  name in picture ? (picture[name] ?? 0) : index

const findPointPoolPicture = (points: number, images: PointPoolPicture[] = []): string | undefined =>
  images?.find(
    (picture, index) =>
      picture && bound(picture, 'display_from', index) <= points && points <= bound(picture, 'display_until', index),
  )?.image

/** Shows the stamp card's picture for the number of stamps collected so far. */
export const PointPoolImage = bindStyle(ext('PointPoolImage'))<PointPoolImageProps>(({ points, images, ...picture }) => {
  const uri = useMemo(() => findPointPoolPicture(points, images), [points, images])
  return uri ? <ScalableImage {...picture} testID={`pointPoolImage.${uri}`} source={{ uri }} /> : null
})
