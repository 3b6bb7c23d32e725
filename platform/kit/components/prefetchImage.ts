import { Image } from 'react-native'

/** Loads a picture into the cache before it is drawn. */
export async function prefetchImage(uri: string): Promise<void> {
  await Image.prefetch(uri)
}

/** The size of a remote picture as it is stored. */
export const getImageSize = (uri: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) => Image.getSize(uri, (width, height) => resolve({ width, height }), reject))
