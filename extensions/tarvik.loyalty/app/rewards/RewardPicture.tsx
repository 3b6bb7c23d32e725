import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import type { Bounty } from '../records'

const fallback = require('../assets/images/image-fallback.png')

interface RewardPictureProps {
  bounty?: Bounty
  styleName?: string
  style?: object
}

/** The picture of a reward, or the one that stands for those without. */
export const RewardPicture = ({ bounty, ...look }: RewardPictureProps) => (
  <FastImage accessible={false} source={bounty?.image ? { uri: bounty.image } : undefined} defaultSource={fallback} {...look} />
)
