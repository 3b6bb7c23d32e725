import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import type { Navigator } from './navigator'

export const createTabs = () => createBottomTabNavigator() as unknown as Navigator
