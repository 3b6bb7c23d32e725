import { prefetchImage } from '@app/kit'

const asked = new Set<string>()

/** Loads a picture into the cache before it is drawn, once for the life of the app. */
export function prefetchOnce(uri: string | undefined) {
  if (!uri || asked.has(uri)) return
  asked.add(uri)
  prefetchImage(uri).catch(error => console.warn('Error pre-fetching NavigationBaseItem image: ', error))
}
