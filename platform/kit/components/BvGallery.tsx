import { lazy, Suspense } from 'react'
import { useWindowDimensions } from 'react-native'
import { scaled } from '../style/deviceSizes'
import { Image } from './Image'
import { Spinner } from './Spinner'

// Brings the animation library, which texts do without.
const Carousel = lazy(async () => ({ default: (await import('./Carousel')).Carousel }))

/** Pictures to leaf through. */
export function BvGallery({ images }: { images: { src: string }[] }) {
  const { width } = useWindowDimensions()
  const height = scaled(200)
  return (
    <Suspense fallback={<Spinner />}>
      <Carousel width={width} height={height}>
        {images.map(({ src }) => (
          <Image key={src} source={{ uri: src }} style={{ width, height }} />
        ))}
      </Carousel>
    </Suspense>
  )
}
