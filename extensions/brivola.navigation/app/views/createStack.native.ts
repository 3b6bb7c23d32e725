import { isMotionReduced } from '@app/device/reduced-motion'
import { CardStyleInterpolators, createStackNavigator, TransitionPresets } from '@react-navigation/stack'
import type { Navigator } from './navigator'

export const createStack = () => createStackNavigator() as unknown as Navigator
/** Asked anew for each screen that opens. */
export const slideFromRight: object = {
  ...TransitionPresets.SlideFromRightIOS,
  get cardStyleInterpolator() {
    return isMotionReduced() ? CardStyleInterpolators.forNoAnimation : CardStyleInterpolators.forHorizontalIOS
  },
}
