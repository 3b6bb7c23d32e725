import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'
import { MissingSettings } from 'tarvik.auth/app/start/MissingSettings'
import { hasSettings } from 'tarvik.auth/app/start/startRequests'
import { type ConfiguredProps, type OwnProps, useScreenProps } from './screenConfiguration'

/**
 * Wraps a screen and passes it its configuration. If the client's settings aren't loaded and the app has no built-in
 * configuration for the screen, shows a message instead.
 */
export const withConfiguration = <Props extends OwnProps>(ConfiguredScreen: ComponentType<Props & ConfiguredProps>) =>
  function WithConfiguration(own: Props) {
    const props = useScreenProps(own)
    const isKnown = useSelector(hasSettings) || props.componentsList !== undefined
    return isKnown ? <ConfiguredScreen {...props} /> : <MissingSettings />
  }
