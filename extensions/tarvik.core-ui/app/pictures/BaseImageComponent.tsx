import { Image } from '@app/kit'
import { type AnyValue, request } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { type ComponentProps, useEffect, useState } from 'react'

type BaseImageProps = Omit<ComponentProps<typeof Image>, 'source'> & { source: AnyValue }

/** Returns whether the address is a profile picture on the social network, which responds with the picture's real address. */
function isRedirected(uri?: string): boolean {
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

/** A picture, which may be the profile picture of a social network account. */
export function BaseImageComponent({ source, ...props }: BaseImageProps) {
  const uri: string | undefined = source?.uri
  const [answer, setAnswer] = useState<{ uri: string; address: string }>()
  useEffect(() => {
    if (!uri || !isRedirected(uri)) return undefined
    let isCurrent = true
    followRedirect(uri).then(address => {
      if (isCurrent) setAnswer({ uri, address })
    })
    return () => {
      isCurrent = false
    }
  }, [uri])
  const address = answer?.uri === uri ? answer?.address : ''
  return <Image {...props} source={address ? { uri: address } : source} />
}
