import type { ImageSourcePropType } from 'react-native'
import { assets } from '../assets'

/** The picture at an address; without one the picture that stands for a missing one. */
export const imageSource = (url: unknown): ImageSourcePropType =>
  typeof url === 'string' && url ? { uri: url } : assets.noImagePlaceholder
