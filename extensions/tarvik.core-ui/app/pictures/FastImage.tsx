import { type Bound, bindStyle, Image, ImageBackground } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { vrelmont } from '../names'
import { CachedPicture, CachedPictureBackground } from './CachedPicture'
import type { FastImageBackgroundProps, FastImageProps } from './cachedPictureProps'

const Cached = bindStyle(vrelmont('FastImage'))(CachedPicture)
const CachedBackground = bindStyle(vrelmont('FastImageBackground'))(CachedPictureBackground)

/** A picture. It is cached on the phone if the client has enabled this. */
export const FastImage = (({ priority, cache, ...props }: FastImageProps) =>
  useFastImage() ? <Cached {...props} priority={priority} cache={cache} /> : <Image {...props} />) as Bound<FastImageProps>

export const FastImageBackground = (({ priority, cache, ...props }: FastImageBackgroundProps) =>
  useFastImage() ? (
    <CachedBackground {...props} priority={priority} cache={cache} />
  ) : (
    <ImageBackground {...props} />
  )) as Bound<FastImageBackgroundProps>

/** Returns whether the client wants cached pictures. Doesn't change while a picture is mounted. */
export function useFastImage(): boolean {
  const [isEnabled] = useState(() => {
    const state = getStore()?.getState()
    return Boolean(state && getVrelSettings(state, 'application')?.enable_fast_image)
  })
  return isEnabled
}
