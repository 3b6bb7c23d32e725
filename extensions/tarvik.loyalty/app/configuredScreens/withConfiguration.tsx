import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'
import { MissingSettings } from 'tarvik.auth/app/start/MissingSettings'
import { hasSettings } from 'tarvik.auth/app/start/startRequests'
import { type ConfiguredProps, type OwnProps, useScreenProps } from './screenConfiguration'

/** Gives a screen what the client's settings say about it. While they are missing it says so, unless the app has it built in. */
export const withConfiguration = <Props extends OwnProps>(ConfiguredScreen: ComponentType<Props & ConfiguredProps>) =>
  function WithConfiguration(own: Props) {
    const props = useScreenProps(own)
    const isKnown = useSelector(hasSettings) || props.componentsList !== undefined
    return isKnown ? <ConfiguredScreen {...props} /> : <MissingSettings />
  }
