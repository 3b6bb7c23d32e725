import { bindStyle, Image, ImageBackground } from '@app/kit'
import { ext } from '../names'
import { CachedPicture, CachedPictureBackground } from './CachedPicture'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'
import { useFastImage } from './useFastImage'

const Cached = bindStyle(ext('FastImage'))(CachedPicture)
const CachedBackground = bindStyle(ext('FastImageBackground'))(CachedPictureBackground)

/** The picture of feature screens: from the lasting cache where the client wants it, else the kit's own. */
export function FastImage({ priority, cache, ...props }: FastImageProps) {
  return useFastImage() ? <Cached {...props} priority={priority} cache={cache} /> : <Image {...props} />
}

/** The same with children over the picture. */
export function FastImageBackground({ priority, cache, ...props }: FastImageBackgroundProps) {
  return useFastImage() ? <CachedBackground {...props} priority={priority} cache={cache} /> : <ImageBackground {...props} />
}
