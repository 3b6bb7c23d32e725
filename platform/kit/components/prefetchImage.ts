import { Image } from 'react-native'

/** Loads a picture into the cache before it is drawn. */
export const prefetchImage = async (uri: string): Promise<void> => {
  await Image.prefetch(uri)
}
