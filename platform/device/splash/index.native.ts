import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './types'

export type { Splash } from './types'

export const splash: Splash = {
  keep: () => void SplashScreen.preventAutoHideAsync(),
  hide: () => SplashScreen.hide(),
}
