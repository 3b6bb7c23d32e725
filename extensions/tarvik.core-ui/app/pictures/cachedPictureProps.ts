import type { Image, ImageBackground } from '@app/kit'
import type { ComponentProps } from 'react'

interface CacheProps {
  priority?: 'low' | 'normal' | 'high'
  cache?: 'immutable' | 'web' | 'cacheOnly'
}

export type FastImageProps = ComponentProps<typeof Image> & CacheProps
export type FastImageBackgroundProps = ComponentProps<typeof ImageBackground> & CacheProps
