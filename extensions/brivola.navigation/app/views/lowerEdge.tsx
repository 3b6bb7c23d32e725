import { platform } from '@app/device/platform'
import { variable } from '@app/kit'
import { DRAWER, TAB_BAR } from 'brivola.application/app/names'
import { type ReactElement, useMemo } from 'react'
import { View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { ROOT_STACK } from '../names'

export interface LayoutProps {
  route: { name: string }
  children: ReactElement
}

/** Tells the screens inside that something else already leaves room for the home indicator or Android's navigation bar. */
export function WithoutLowerInset({ children }: Pick<LayoutProps, 'children'>) {
  const insets = useSafeAreaInsets()
  const rest = useMemo(() => ({ ...insets, bottom: 0 }), [insets])
  return <SafeAreaInsetsContext value={rest}>{children}</SafeAreaInsetsContext>
}

function AboveSystemBar({ children }: Pick<LayoutProps, 'children'>) {
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={{ flex: 1, paddingBottom: bottom, backgroundColor: variable('backgroundColor') }}>
      {/* Elements with an absolute position ignore the padding of the view that directly contains them. */}
      <View style={{ flex: 1 }}>
        <WithoutLowerInset>{children}</WithoutLowerInset>
      </View>
    </View>
  )
}

/**
 * On Android, the system's navigation bar covers the bottom of the window, and takes all touches there. The tab bar and the side menu
 * leave room for it. All other screens end above it, so that customers can press their last row.
 */
export const aboveSystemBar: { screenLayout?(props: LayoutProps): ReactElement } =
  platform.os === 'android' && !platform.browser
    ? {
        screenLayout: ({ route, children }: LayoutProps) =>
          [TAB_BAR, DRAWER, ROOT_STACK].includes(route.name) ? children : <AboveSystemBar>{children}</AboveSystemBar>,
      }
    : {}
