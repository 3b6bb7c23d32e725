import { View } from '@app/kit'
import { LoginPictures } from '../../login/LoginPictures'

interface ImageSwiperProps {
  images?: string[]
  size?: string
  style?: { wrapper?: object }
  id?: string
}

/** The client's pictures, which change by themselves. */
export const ImageSwiper = ({ images = [], size, style, id = 'loginFlow.imageSwiper' }: ImageSwiperProps) =>
  images.length > 0 ? (
    <View testID={id} style={style?.wrapper}>
      <LoginPictures images={images} size={size} />
    </View>
  ) : null
