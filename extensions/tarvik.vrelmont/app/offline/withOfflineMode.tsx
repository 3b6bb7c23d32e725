import type { ScreenComponent } from '@app/framework'
import { useSelector } from 'brivola.redux/app/state'
import { getIsInternetAvailable } from '../state/selectors'
import { OfflineModeScreen } from './OfflineModeScreen'

/** Folders only lead to other screens. */
const isFolder = (routeName = '') => routeName.includes('brivola.sub-navigation')

/** Lets a screen show without internet only when it was built for that. */
export const withOfflineMode = (Screen: ScreenComponent): ScreenComponent =>
  function ExtendOfflineMode(props: { route?: { name?: string } }) {
    const isOnline = useSelector(getIsInternetAvailable) === true
    return isOnline || Screen.offlineModeCapable || isFolder(props.route?.name) ? <Screen {...props} /> : <OfflineModeScreen />
  }
