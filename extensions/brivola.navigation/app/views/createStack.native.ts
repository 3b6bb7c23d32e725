import { createStackNavigator, TransitionPresets } from '@react-navigation/stack'
import type { Navigator } from './navigator'

export const createStack = () => createStackNavigator() as unknown as Navigator
export const slideFromRight: object = TransitionPresets.SlideFromRightIOS
