import { Image, type ImageRequireSource, type ImageURISource } from 'react-native'

/** Loads a picture into the cache before it is drawn. */
export async function prefetchImage(uri: string): Promise<void> {
  await Image.prefetch(uri)
}

/** The size of a picture as it is stored: that of a remote one by its address; a packaged one knows its own. */
export async function getImageSize(
  picture: string | ImageURISource | ImageRequireSource,
): Promise<{ width: number; height: number }> {
  const source = typeof picture === 'number' ? Image.resolveAssetSource(picture) : picture
  const { uri = '', width, height } = typeof source === 'string' ? { uri: source } : source
  if (width && height) return { width, height }
  return new Promise((resolve, reject) => Image.getSize(uri, (...size) => resolve({ width: size[0], height: size[1] }), reject))
}
