import { platform } from '@app/device/platform'
import { useSelector } from 'brivola.redux/app/state'
import { useThemeVariables } from 'brivola.theme/app/useThemeVariables'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isTabBarNavigation } from '../state/rootScreen'

/** The main button looks the same in every client's app. */
export const vrelmontColors = { backgroundColor: '#606060', tintColor: 'white' }

/** The bar's height and a little air. */
const ABOVE_TAB_BAR = 63

export function useDistanceToEdge() {
  const { bottom } = useSafeAreaInsets()
  const offset = useSelector(isTabBarNavigation) ? ABOVE_TAB_BAR : 0
  return { horizontal: 10, vertical: platform.os === 'android' ? offset : bottom + offset }
}

/** The actions have the colours of the client's buttons. */
export function useActionColors() {
  const { primaryButtonBackgroundColor, primaryButtonText } = useThemeVariables()
  return { color: primaryButtonBackgroundColor as string, tintColor: primaryButtonText?.color as string }
}
