import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './dev'

export type { Splash } from './dev'

export const splash: Splash = {
  keep: () => void SplashScreen.preventAutoHideAsync(),
  hide: () => SplashScreen.hide(),
}
