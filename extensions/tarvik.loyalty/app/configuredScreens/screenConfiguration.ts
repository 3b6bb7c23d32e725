import type { TreeNode } from '@app/framework'
import type { AnyProps } from '@app/kit'
import { entry, type State } from '@app/resources'
import {
  anyRecord,
  anything,
  cachedReader,
  flag,
  listOf,
  mapOf,
  number,
  type Reader,
  recordOf,
  text,
  textOrNumber,
} from '@app/settings/readers'
import { getExtensionSettingsAnswer, selectScreenConfig } from '@app/settings/selectors'
import type { ScreenConfiguration } from '@app/settings/server'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { shallowEqual } from 'react-redux'
import { readFilterItems } from 'tarvik.vrelmont/app/lists/filterDefinition'

const line = (id: string, name: string, props?: object): TreeNode => ({ id, name, ...(props && { props }) })
const withBottomLine = { showBottomLine: true }

/** Configurations that are used if the client's settings have none with the same name. */
const builtInScreens: Record<string, ScreenConfiguration> = {
  account_screen: {
    props: { style: { contentContainerStyle: { paddingVertical: 30 }, rootElementContainer: { flex: 1 } } },
    components: [
      line('952817f9-989c-413f-a16d-d57caae4bf51', 'ProfileHeader'),
      line('5b7f55e8-f4e2-4372-a766-4dfc40a3d560', 'ProfileDetails', {
        containerStyle: { marginTop: 30, marginHorizontal: 15 },
      }),
      line('cbe183e9-0c2f-4d09-a070-d98b42c66ecb', 'RowComponent', {
        style: { flexDirection: 'column', flex: 1, marginHorizontal: 15, justifyContent: 'flex-end', marginTop: 30 },
        children: [
          line('c5004fca-0d17-40b5-22ii-8d29b621e827', 'PushNotificationItem', withBottomLine),
          line('c5004fca-0d17-40b5-22ii-8d29b621e827', 'NewsletterItem', withBottomLine),
          line('951eab16-a1a8-4644-ae34-aa3bc1cca8ef', 'ProfileActionList'),
          line('fc234c44-70e1-4987-a5aa-b99c136b990f', 'LogoutComponent', {
            style: { container: { marginTop: 30, paddingHorizontal: 0 } },
          }),
          line('1d73b62f-9d51-40e0-a849-558e5e0fe511', 'AccountCancelComponent'),
        ],
      }),
    ],
  },
}

/** Props that a configured screen gets from the component that renders it, such as a tab. */
export interface OwnProps {
  route?: { params?: AnyProps }
  configurationKey?: string
}

export interface ConfiguredProps extends AnyProps {
  configurationKey: string
  componentsList?: TreeNode[]
}

/** Returns the props of a configured screen. The client's settings override the route's parameters. */
export function getScreenProps(state: State, ownProps: OwnProps): ConfiguredProps {
  // Leaves out `previousRoute`: each press of the tab changes it, which would render the whole screen again.
  const { previousRoute, ...params } = getRouteParams(ownProps)
  const configurationKey = String(
    ownProps.configurationKey || params.configurationKey || params.shortcut?.settings?.configurationKey || '',
  )
  const configured = selectScreenConfig(state, configurationKey)
  const found = configured?.components?.length ? configured : (entry(builtInScreens, configurationKey) ?? configured)
  if (!found) {
    if (Object.keys(getExtensionSettingsAnswer(state)).length)
      warnDevelopers(`A screen stays empty: the server's settings have no navigation.screens["${configurationKey}"].`)
    return { ...params, configurationKey }
  }
  return { ...params, componentsList: found.components as TreeNode[], configurationKey, ...found.props }
}

const columns: Reader<number> = value => {
  const found = number(value)
  return Number.isInteger(found) && Number(found) > 0 ? found : undefined
}

/** Checks the types of a screen's props, which come from settings, routes and links. Values of the wrong type are dropped. */
const readProps = cachedReader(
  'navigation.screens',
  recordOf({
    configurationKey: text,
    componentsList: listOf(anyRecord),
    shortcut: anything,
    style: mapOf(anyRecord),
    emptyStateText: text,
    headerRightConfig: recordOf({ extension: text, props: anyRecord }),
    renderGlobalNavBarRightItem: flag,
    dataType: text,
    uiComponentName: text,
    pageSize: number,
    numColumns: columns,
    itemProps: anyRecord,
    onEndReachedThreshold: number,
    filters: readFilterItems,
    sorting: recordOf({ sortFieldsTitle: text, orderFieldsTitle: text }, { sortFields: listOf(anyRecord) }),
    showDivider: flag,
    dataNotAvailableText: text,
    dataErrorText: text,
    tabs: listOf(recordOf({ title: textOrNumber, isListView: flag }, { key: text })),
  }),
)

/** Returns a configured screen's props with checked types. Settings can't override `navigation` and `route`. */
export function useScreenProps<Props extends OwnProps>(ownProps: Props): Props & ConfiguredProps {
  const found = useSelector(state => getScreenProps(state, ownProps), shallowEqual)
  const read = useMemo(() => readProps(found) as ConfiguredProps, [found])
  const { navigation, route } = ownProps as Partial<ScreenProps>
  return { ...ownProps, ...read, navigation, route }
}
