import { View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { getAppStyle } from 'brivola.theme/app/state/selectors'
import type { ReactNode } from 'react'
import type { NavigationBarSettings } from '../header/headerStyles'
import { createNavigatonStyles } from '../header/headerStyles'

/** Draws nothing until there is an app style. The header presets are built before the tree below reads them. */
export function NavigationStylesProvider({
  navBarSettings,
  children,
}: {
  navBarSettings: NavigationBarSettings
  children: ReactNode
}) {
  const appStyle = useSelector(getAppStyle)
  if (!Object.keys(appStyle ?? {}).length) return null
  createNavigatonStyles(appStyle, navBarSettings)
  return <View styleName="flexible">{children}</View>
}
