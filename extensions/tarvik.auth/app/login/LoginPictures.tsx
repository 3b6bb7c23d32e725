import { bindStyle, usePictureHeight, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { useWindowDimensions } from 'react-native'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ext } from '../names'

const SECONDS_PER_PICTURE = 6

/** The height of the pictures relative to their width. */
const shapes = new Map([
  ['large-banner', 200 / 375],
  ['large-wide', 238 / 375],
  ['large-portrait', 280 / 375],
])

interface LoginPicturesProps {
  images: (string | undefined)[]
  size?: string
}

/** Shows the client's pictures one after the other. */
export const LoginPictures = bindStyle(ext('LoginScreen'))<LoginPicturesProps>(({ images, size = '', style }) => {
  const { width } = useWindowDimensions()
  const height = usePictureHeight(width * (shapes.get(size) ?? 1))
  return (
    <Carousel
      width={width}
      height={height}
      interval={SECONDS_PER_PICTURE}
      dot={<View style={style.swiperDotStyle} />}
      activeDot={<View style={style.swiperActiveDotStyle} />}
    >
      {images.map((image, index) => (
        <FastImage key={index} styleName={size} accessible={false} source={{ uri: image }} style={{ width, height }} />
      ))}
    </Carousel>
  )
})
