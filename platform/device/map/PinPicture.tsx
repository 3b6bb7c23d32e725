import { useState } from 'react'
import { Image } from 'react-native'
import type { Pin } from './dev'

export const PIN_SIZE = 40

/** The picture of a pin. Its file is larger, so that the picture stays sharp. */
export function PinPicture({ image, fallbackImage = image }: Pick<Pin, 'image' | 'fallbackImage'>) {
  const [hasFailed, setFailed] = useState(false)
  return (
    <Image
      source={hasFailed ? fallbackImage : image}
      resizeMode="contain"
      style={{ width: PIN_SIZE, height: PIN_SIZE }}
      onError={() => setFailed(true)}
    />
  )
}
