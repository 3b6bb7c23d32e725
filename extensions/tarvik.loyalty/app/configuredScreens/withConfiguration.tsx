import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'
import { MissingSettings } from 'tarvik.auth/app/start/MissingSettings'
import { hasSettings } from 'tarvik.auth/app/start/startRequests'
import { type ConfiguredProps, type OwnProps, useScreenProps } from './screenConfiguration'

/**
 * Passes a screen its configuration. While the settings are missing, shows a message instead, unless the app has a built-in
 * configuration.
 */
export const withConfiguration = <Props extends OwnProps>(ConfiguredScreen: ComponentType<Props & ConfiguredProps>) =>
  function WithConfiguration(own: Props) {
    const props = useScreenProps(own)
    const isKnown = useSelector(hasSettings) || props.componentsList !== undefined
    return isKnown ? <ConfiguredScreen {...props} /> : <MissingSettings />
  }
