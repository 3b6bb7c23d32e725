import { useWindowDimensions } from 'react-native'
import { scaled } from '../style/deviceSizes'
import { Carousel } from './Carousel'
import { Image } from './Image'

/** Pictures to leaf through. */
export function BvGallery({ images }: { images: { src: string }[] }) {
  const { width } = useWindowDimensions()
  const height = scaled(200)
  return (
    <Carousel width={width} height={height}>
      {images.map(({ src }) => (
        <Image key={src} source={{ uri: src }} style={{ width, height }} />
      ))}
    </Carousel>
  )
}
