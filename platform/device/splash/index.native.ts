import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './dev'
import { removePicture } from './SplashPicture'

export type { Splash } from './dev'
export { SplashPicture } from './SplashPicture'

export const splash: Splash = {
  keep: () => void SplashScreen.preventAutoHideAsync(),
  hide() {
    removePicture()
    SplashScreen.hide()
  },
}
