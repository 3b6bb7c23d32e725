import { loaded } from '@app/resources'
import { DASHBOARD_BASE_URL, getBuildConfig, setClientId } from '@app/settings'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { CONFIGURATION_SCHEMA, CONFIGURATION_TAG, DRAWER, SHORTCUTS_SCHEMA, TAB_BAR } from 'brivola.application/app/names'
import { getStore } from 'brivola.redux/app/store'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { setAccessToken } from 'tarvik.auth/app/state/actions'
import { VALIDATE_SESSION_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { startStore } from 'tarvik.auth/test/startStore'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { FabWrapper } from './FabWrapper'
import { FloatingActions } from './FloatingActions'

jest.mock('tarvik.vrelmont/app/links/openScreen', () => ({ navigateToWebviewScreen: jest.fn() }))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

let store: ReturnType<typeof startStore>

/** Renders the staff's button, opens it, and returns the names of its actions. */
async function open({ isManager = true, settings = {}, updates = false, draft = false } = {}) {
  store = startStore()
  store.dispatch(setAccessToken('a+b/c=&d'))
  store.dispatch(loaded(VALIDATE_SESSION_SCHEMA, { valid: true, is_manager: isManager }))
  store.setSettings({ application: {}, ...settings })
  getBuildConfig().application = { configuration_updates: { enabled: updates } }
  configUpdateService.isDraftEnabled = draft
  render(<FabWrapper />, { wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider> })
  await act(async () => {}) // Waits for the button's code, which is loaded only if it is needed.
  if (screen.queryByTestId('fab')) fireEvent.press(screen.getByTestId('fab'))
  return screen.queryAllByTestId(/^fab\.(?!veil)/).map(({ props }) => props.testID.slice('fab.'.length))
}

const wallet = { 'digital-wallet': { provider: 'x' } }
const standard = ['dashboard', 'campaign', 'reward']

test.each([
  ["the staff's button offers managers the dashboard, campaigns and rewards", {}, standard],
  ["customers don't see the staff's button", { isManager: false }, []],
  [
    "managers don't see the staff's button if the client hides it",
    { settings: { application: { hide_dashboard_fab_menu: true } } },
    [],
  ],
  ["the staff's button doesn't offer the wallet if the client has no wallet", { settings: { 'digital-wallet': {} } }, standard],
  [
    "the staff's button has actions for the wallet and the draft mode if the client uses them",
    { settings: wallet, updates: true },
    [...standard, 'digitalWallet', 'draft-mode'],
  ],
  [
    'customers can leave the preview of an unpublished configuration',
    { isManager: false, updates: true, draft: true },
    ['exit-draft-mode', 'refresh-app'],
  ],
  [
    "the staff's button has no actions for the draft mode if the client has turned off updates",
    { updates: false, draft: true },
    standard,
  ],
])('%s', async (_, situation, expected) => {
  expect(await open(situation)).toEqual(expected)
})

test.each([
  ['the dashboard', 'dashboard', ''],
  ["the dashboard's page for rewards", 'reward', '&redirect=/reward'],
])("the staff's button opens %s", async (_, name, redirect) => {
  setClientId('café 7')
  await open({ settings: { application: { require_camera_permission_for_dashboard: true } } })
  fireEvent.press(screen.getByTestId(`fab.${name}`))
  expect(navigateToWebviewScreen).toHaveBeenLastCalledWith(
    expect.objectContaining({
      url: `${DASHBOARD_BASE_URL}/#/login-token?token={{dashboardToken}}&clientid=caf%C3%A9%207&utm_source=inappview&utm_medium=fab${redirect}`,
      showNavigationToolbar: true,
      mainWebsiteUrl: `${DASHBOARD_BASE_URL}/#/`,
      requireCameraPermission: true,
    }),
  )
  expect(screen.queryByTestId(`fab.${name}`)).toBeNull()
})

test.each([
  ["the staff's button is above the tab bar and the system's buttons", TAB_BAR, 48 + 63],
  ["without a tab bar, the staff's button is above the system's buttons", DRAWER, 48],
])('%s', (_, navigation, expected) => {
  globalThis.devDevice = { platform: { os: 'android' } }
  const root = { type: SHORTCUTS_SCHEMA, id: 'root' }
  const data = { type: CONFIGURATION_SCHEMA, id: 'app', relationships: { navigation: { data: [root] } } }
  const included = [{ ...root, attributes: { screens: [{ canonicalName: navigation }] } }]
  startStore().dispatch(loaded(CONFIGURATION_SCHEMA, { data, included }, CONFIGURATION_TAG))
  const insets = { top: 24, left: 0, right: 0, bottom: 48 }
  render(
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width: 412, height: 915 }, insets }}>
      <Provider store={getStore()}>
        <FloatingActions actions={[]} icon={null} onPressItem={() => {}} />
      </Provider>
    </SafeAreaProvider>,
  )
  expect(screen.root.props.children[1].props.style.bottom).toBe(expected)
})
