import { type Bound, bindStyle, Image, ImageBackground } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { vrelmont } from '../names'
import { CachedPicture, CachedPictureBackground } from './CachedPicture'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'

const Cached = bindStyle(vrelmont('FastImage'))(CachedPicture)
const CachedBackground = bindStyle(vrelmont('FastImageBackground'))(CachedPictureBackground)

/** The picture for feature screens: cached on the phone if the client wants it, else the kit's own. */
export const FastImage = (({ priority, cache, ...props }: FastImageProps) =>
  useFastImage() ? <Cached {...props} priority={priority} cache={cache} /> : <Image {...props} />) as Bound<FastImageProps>

/** A `FastImage` with children on top. */
export const FastImageBackground = (({ priority, cache, ...props }: FastImageBackgroundProps) =>
  useFastImage() ? (
    <CachedBackground {...props} priority={priority} cache={cache} />
  ) : (
    <ImageBackground {...props} />
  )) as Bound<FastImageBackgroundProps>

/** Returns whether the client wants cached pictures. A mounted picture keeps the first answer. */
export function useFastImage(): boolean {
  const [isWanted] = useState(() => {
    const state = getStore()?.getState()
    return Boolean(state && getVrelSettings(state, 'application')?.enable_fast_image)
  })
  return isWanted
}
