import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'

const fallback = require('../assets/images/image-fallback.png')

interface RewardPictureProps {
  /** Where the picture lies, if there is one. */
  image?: string
  styleName?: string
  style?: object
}

/** The picture of a reward, or the one that stands for those without, and for one that doesn't load. */
export const RewardPicture = ({ image, ...look }: RewardPictureProps) => (
  <FastImage accessible={false} source={image ? { uri: image } : undefined} defaultSource={fallback} {...look} />
)
