import { withHttps } from '@app/device/links'
import { prefetchImage } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useMemo, useState } from 'react'
import type { ImageRequireSource } from 'react-native'
import pinDark from '../assets/images/pin-dark.png'
import pinLight from '../assets/images/pin-light.png'

/**
 * Returns the client's picture for pins. If there is none or it can't be loaded, returns the app's standard picture: without a
 * picture, the map would show no places.
 */
function usePin(address: string | undefined, usual: ImageRequireSource) {
  const [failed, setFailed] = useState<string>()
  useEffect(() => {
    if (address) prefetchImage(address).catch(() => setFailed(address))
  }, [address])
  return useMemo(() => (address && address !== failed ? { uri: withHttps(address) } : usual), [address, failed, usual])
}

/** Returns the pictures for normal and selected pins. */
export function useMarkerImages() {
  const { marker_image: light, selected_marker_image: dark } = useSelector(state => getVrelSettings(state, 'locations')) ?? {}
  const [markerImage, selectedMarkerImage] = [usePin(light, pinLight), usePin(dark, pinDark)]
  return useMemo(() => ({ markerImage, selectedMarkerImage }), [markerImage, selectedMarkerImage])
}
