import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'

const fallback = require('../assets/images/image-fallback.png')

interface RewardPictureProps {
  /** The picture's address. */
  image?: string
  styleName?: string
  style?: object
}

/** Shows a reward's picture, or a fallback if there is none or it doesn't load. */
export const RewardPicture = ({ image, ...look }: RewardPictureProps) => (
  <FastImage accessible={false} source={image ? { uri: image } : undefined} defaultSource={fallback} {...look} />
)
