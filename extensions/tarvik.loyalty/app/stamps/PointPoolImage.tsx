import { type AnyProps, bindStyle } from '@app/kit'
import { useMemo } from 'react'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { ext } from '../names'

export interface PointPoolPicture {
  image?: string
  /** The range of points for which it shows, both ends included. */
  display_from?: number
  display_until?: number
}

interface PointPoolImageProps extends AnyProps {
  points: number
  images: PointPoolPicture[]
}

/** A picture without a range stands for the number of points at its place in the list; a bound that is named and empty for none. */
const bound = (picture: PointPoolPicture, name: 'display_from' | 'display_until', index: number) =>
  name in picture ? (picture[name] ?? 0) : index

const findPointPoolPicture = (points: number, images: PointPoolPicture[] = []): string | undefined =>
  images?.find(
    (picture, index) =>
      picture && bound(picture, 'display_from', index) <= points && points <= bound(picture, 'display_until', index),
  )?.image

/** The stamp card's picture for the stamps collected so far. */
export const PointPoolImage = bindStyle(ext('PointPoolImage'))<PointPoolImageProps>(({ points, images, ...picture }) => {
  const uri = useMemo(() => findPointPoolPicture(points, images), [points, images])
  return uri ? <ScalableImage {...picture} testID={`pointPoolImage.${uri}`} source={{ uri }} /> : null
})
