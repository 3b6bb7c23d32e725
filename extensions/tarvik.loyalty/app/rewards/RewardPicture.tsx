import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'

const fallback = require('../assets/images/image-fallback.png')

interface RewardPictureProps {
  /** Address of the picture. */
  image?: string
  styleName?: string
  style?: object
}

/** Shows a reward's picture. If there is none or it can't be loaded, shows a default picture. */
export const RewardPicture = ({ image, ...look }: RewardPictureProps) => (
  <FastImage
    accessible={false}
    source={image ? { uri: image } : undefined}
    defaultSource={fallback}
    // Android would otherwise keep the whole picture in memory, also for a small row.
    resizeMethod="resize"
    {...look}
  />
)
