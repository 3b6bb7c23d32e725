import { type AnyProps, bindStyle, EmptyStateView, Screen } from '@app/kit'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useMemo, useState } from 'react'
import { Tabs } from 'tarvik.core-ui/app/tabs/Tabs'
import { ext } from '../names'
import { t } from '../texts'
import GenericScreen, { useHeaderRight } from './GenericScreen'
import GenericListScreen from './list/ConfiguredListScreen'
import { ScreenLayer } from './ScreenLayer'
import type { ConfiguredProps } from './screenConfiguration'
import { withConfiguration } from './withConfiguration'

interface Tab {
  /** Key of the configured screen that the tab shows. */
  key: string
  title?: string
  isListView?: boolean
}

interface GenericTabScreenProps extends ConfiguredProps {
  tabs?: Tab[]
}

const toRoutes = (tabs: Tab[] = []): (Tab & { testID?: string })[] => tabs.map(tab => ({ ...tab, testID: `tab.${tab.key}` }))

const ConfiguredTabs = bindStyle(ext('GenericTabScreen'))<GenericTabScreenProps>(props => {
  const { configurationKey, shortcut, navigation, style } = props
  const routes = useMemo(() => toRoutes(props.tabs), [props.tabs])
  const [chosen, setChosen] = useState(0)
  // New settings may have fewer tabs. If the selected tab no longer exists, selects the last tab.
  const index = Math.min(chosen, Math.max(0, routes.length - 1))
  useHeaderRight({ ...props, headerRightConfig: undefined })

  function renderPage({ key, isListView }: Tab) {
    if (isListView) {
      return <GenericListScreen configurationKey={key} shortcut={shortcut} isActiveInTab={routes[index]?.key === key} />
    }
    return <GenericScreen configurationKey={key} shortcut={shortcut} navigation={navigation} />
  }
  return (
    <ScreenLayer>
      <Screen testID={`genericTabScreen.${configurationKey}`} style={style.screen}>
        {routes.length === 0 ? (
          <EmptyStateView icon="about" message={t('genericScreen.emptyStateDefaultMessage')} />
        ) : (
          <Tabs
            lazy
            pages={routes}
            index={index}
            onIndexChange={setChosen}
            renderPage={renderPage}
            barStyle={style.tabStyles}
            pageStyle={style.tabViewContainer}
          />
        )}
      </Screen>
    </ScreenLayer>
  )
})

/** Shows several configured screens as tabs. Each screen is loaded when its tab is first selected. */
export default withConfiguration<ScreenProps<AnyProps>>(ConfiguredTabs)
