import type { ComponentType } from 'react'
import { useAutoBrightness } from './useAutoBrightness'

type Brightened = ComponentType<any> & { autoBrightnessEnabled?: boolean }

/** Gives a component `toggleBrightness`, and a bright screen while it is in front. */
export function withAutoBrightness(Component: Brightened): ComponentType<any> {
  return function WithAutoBrightness({ autoBrightnessEnabled = Component.autoBrightnessEnabled, ...props }: any) {
    return <Component {...props} {...useAutoBrightness({ autoBrightnessEnabled })} />
  }
}
