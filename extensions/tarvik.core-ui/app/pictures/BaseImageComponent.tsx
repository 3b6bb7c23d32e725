import { Image } from '@app/kit'
import { type AnyValue, request } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { type ComponentProps, useEffect, useState } from 'react'

type BaseImageProps = Omit<ComponentProps<typeof Image>, 'source'> & { source: AnyValue }

/** Returns whether this is the address of a Facebook profile picture. Facebook redirects it to the actual picture. */
function isFacebookPicture(uri?: string): boolean {
  try {
    return new URL(uri ?? '').host === new URL(getBuildConfig().outside.graph).host
  } catch {
    return false
  }
}

async function followRedirect(uri: string): Promise<string> {
  try {
    const { status, url } = await request(uri)
    return status === 200 ? url : ''
  } catch {
    console.log('The address of a redirected picture could not be loaded')
    return uri
  }
}

/** Shows a picture. If it is a Facebook profile picture, first finds out its actual address. */
export function BaseImageComponent({ source, ...props }: BaseImageProps) {
  const uri: string | undefined = source?.uri
  const [redirect, setRedirect] = useState<{ uri: string; address: string }>()
  useEffect(() => {
    if (!uri || !isFacebookPicture(uri)) return undefined
    let isCurrent = true
    followRedirect(uri).then(address => {
      if (isCurrent) setRedirect({ uri, address })
    })
    return () => {
      isCurrent = false
    }
  }, [uri])
  const address = redirect?.uri === uri ? redirect?.address : ''
  return <Image {...props} source={address ? { uri: address } : source} />
}
