import { View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { useSelector } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { getAppSettings } from '../state/selectors'

const SECONDS_PER_PICTURE = 6

/** Height of the pictures as a part of their width. */
const shapes = new Map([
  ['large-banner', 200 / 375],
  ['large-wide', 238 / 375],
  ['large-portrait', 280 / 375],
])

/** The client's words of welcome, or his pictures. */
export function LoginIntro({ style }: { style: any }) {
  const {
    login_text: text,
    login_show_slider: showSlider,
    login_slider_size: size,
    pictures = [],
  } = useSelector(getAppSettings) ?? {}
  const { width } = useWindowDimensions()
  if (text && !showSlider) {
    return (
      <View>
        <VrelHtml html={text} />
      </View>
    )
  }
  if (!pictures.length) return null
  const height = width * (shapes.get(size) ?? 1)
  return (
    <Carousel
      width={width}
      height={height}
      interval={SECONDS_PER_PICTURE}
      dot={<View style={style.swiperDotStyle} />}
      activeDot={<View style={style.swiperActiveDotStyle} />}
    >
      {pictures.map(({ image }: { image: string }, index: number) => (
        <FastImage key={index} styleName={size} accessible={false} source={{ uri: image }} style={{ width, height }} />
      ))}
    </Carousel>
  )
}
