import { bindStyle, scaledHeight, usePictureHeight, View } from '@app/kit'
import { Carousel } from '@app/kit/carousel'
import { useWindowDimensions } from 'react-native'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { RewardPicture } from '../RewardPicture'

interface RewardImageSwiperProps {
  bounty: Bounty
  size?: 'large-square' | 'large-banner'
}

const BANNER_HEIGHT = 200
const INTERVAL_S = 5

/** Shows the reward's pictures, except the small ones that are meant for lists. */
export const RewardImageSwiper = bindStyle(ext('BountyImageSwiper'))<RewardImageSwiperProps>(props => {
  const { bounty, size = 'large-square', style } = props
  const { width } = useWindowDimensions()
  const pictures = (bounty.pictures ?? []).filter(picture => picture && picture.type !== 'preview')
  const squareHeight = usePictureHeight(width)
  const height = size === 'large-banner' ? scaledHeight(BANNER_HEIGHT) : squareHeight
  const frame = { width, height }
  const picture = (image?: string) => (image ? <RewardPicture image={image} style={frame} /> : null)
  if (pictures.length < 2) return picture(pictures[0]?.image ?? bounty.image)
  return (
    <Carousel
      testID="reward.pictures"
      width={width}
      height={height}
      interval={INTERVAL_S}
      dot={<View style={style.dotStyle} />}
      activeDot={<View style={{ ...style.dotStyle, ...style.activeDotStyle }} />}
    >
      {pictures.map(({ image }, index) => (
        <View key={`${index}${image}`}>{picture(image)}</View>
      ))}
    </Carousel>
  )
})
