import { type AnyProps, bindStyle, Screen } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useEffectEvent, useLayoutEffect, useRef } from 'react'
import { LongPage } from 'tarvik.core-ui/app/lists/LongPage'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import {
  getNavBarItemComponent,
  globalNavigationBarItems,
  type NavigationBarItem,
} from 'tarvik.vrelmont/app/navigation/headerItems'
import { ext } from '../names'
import { LazyVoucherBars } from '../rewards/voucher/LazyVoucherBars'
import { t } from '../texts'
import { GenericTree, useTreeLoading } from './GenericTree'
import { ScreenLayer } from './ScreenLayer'
import type { ConfiguredProps } from './screenConfiguration'
import { withConfiguration } from './withConfiguration'

interface GenericScreenProps extends ConfiguredProps {
  navigation?: ScreenProps['navigation']
  emptyStateText?: string
  headerRightConfig?: NavigationBarItem
  renderGlobalNavBarRightItem?: boolean
}

/** Puts the buttons that the client has configured for this screen into its header. */
export function useHeaderRight({ navigation, headerRightConfig, renderGlobalNavBarRightItem = false }: GenericScreenProps) {
  const fill = useEffectEvent(() => {
    const configuredItem = headerRightConfig && getNavBarItemComponent(headerRightConfig)
    const headerRight = configuredItem ?? (renderGlobalNavBarRightItem ? globalNavigationBarItems().headerRight : undefined)
    if (headerRight) navigation?.setOptions({ headerRight })
  })
  useLayoutEffect(() => fill(), [])
}

/**
 * Returns the screen's props. While another screen covers this one, keeps returning the same props, so that the hidden screen
 * doesn't render again.
 */
function useShownProps<Props>(props: Props): Props {
  const isFocused = useIsFocused()
  const shown = useRef(props)
  if (isFocused) shown.current = props
  return shown.current
}

const noComponents: never[] = []
const noShortcut = {}

const ConfiguredScreen = bindStyle(ext('GenericScreen'))<GenericScreenProps>(props => {
  const { configurationKey, componentsList = noComponents, shortcut = noShortcut, style } = useShownProps(props)
  const { emptyStateText = t('genericScreen.emptyStateDefaultMessage') } = props
  const { isLoading, fetchAll, handlers } = useTreeLoading()
  useHeaderRight(props)
  return (
    <ScreenLayer>
      <Screen testID={`genericScreen.${configurationKey}`} style={style.screen}>
        <LazyVoucherBars />
        <LongPage
          style={{ flex: 1 }}
          contentContainerStyle={style.contentContainerStyle}
          showsVerticalScrollIndicator={false}
          refreshControl={<RefreshControl refreshing={isLoading} onRefresh={fetchAll} />}
        >
          <GenericTree
            components={componentsList}
            shortcut={shortcut}
            emptyStateText={emptyStateText}
            rootStyle={style.rootElementContainer}
            {...handlers}
          />
        </LongPage>
      </Screen>
    </ScreenLayer>
  )
})

/** Shows a screen that the client has configured in the settings. */
export default withConfiguration<Partial<ScreenProps<AnyProps>> & { configurationKey?: string; shortcut?: AnyProps }>(
  ConfiguredScreen,
)
