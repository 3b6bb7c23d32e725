import { loadFailed } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { readSecret } from 'brivola.navigation/app/routing/routeParams'
import { ModalScreens, NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { startStore } from '../../test/startStore'
import { logout, setAccessToken } from '../state/actions'
import { EXTENSION_SETTINGS_SCHEMA } from '../state/schemas'
import { brivola } from '../texts'
import { addExternalBlockingView } from './externalViews'
import { handleModalScreens } from './modalScreens'
import { leaveLogin } from './userAuthenticatedFlow'

const push = {
  getReceivedDynamicLink: (state: any) => state['tarvik.firebase'],
  parseDynamicLinkPayload: (link: string) => (link ? JSON.parse(link) : undefined),
  resetDynamicLink: () => ({ type: 'reset' }),
  reducer: (state = '', action: any) => (action.type === 'reset' ? '' : action.type === 'link' ? action.link : state),
}
const store = startStore({ 'tarvik.firebase': push })
const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
const closeStack = jest.spyOn(NavigationStacks, 'closeStack').mockImplementation()
jest.spyOn(NavigationStacks, 'isStackOpen').mockReturnValue(true)

/** Returns the screen that was opened since the last call, and its parameters. */
function opened() {
  const [, params, screen] = openStack.mock.lastCall ?? []
  openStack.mockClear()
  return { screen: screen?.split('.').at(-1), params: params as any }
}

beforeAll(() => {
  globalThis.devDevice = { deviceInfo: { buildNumber: '16' } }
  I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
  I18n.locale = 'en'
  const gates = [
    'MigrationScreen',
    'SetupScreen',
    'MaintenanceModeScreen',
    'AppOutOfDateScreen',
    'OnboardScreen',
    'MagicLinkModal',
  ]
  ModalScreens.registerModalScreens(gates.map(name => `tarvik.auth.${name}`))
  const steps = ['FraudScreen', 'RegisterScreen', 'EmailVerificationScreen', 'UserMergeScreen']
  NavigationStacks.registerNavigationStack({
    name: 'tarvik.auth',
    screens: steps.map(name => ({ name: `tarvik.auth.${name}`, component: () => null })),
  })
})

test('before the app opens, customers see its notices, onboarding and similar screens one after the other', async () => {
  const application: Record<string, any> = {
    migration_screen_config: { enabled: true, default_link: { ios: 'https://new.example', android: 'https://new.example' } },
    maintenance_mode: { enabled: true },
    required_version: { enabled: true, ios: 1e9, android: 1e9 },
    onboarding_slides: [{ title: 'Hello' }],
  }
  const auth: Record<string, any> = { setup_screen: { enabled: true, allowed_country_codes: ['AT', 'DE'] } }
  let isViewNeeded = true
  const showView = jest.fn()
  addExternalBlockingView(showView, () => isViewNeeded)
  store.dispatch({ type: 'link', link: JSON.stringify({ token: 'abc', canGoBack: false }) })

  const next = () => {
    store.setSettings({ application: { ...application }, auth: { ...auth } })
    expect(handleModalScreens()).toBe(false)
    const { screen, params } = opened()
    if (screen) expect(params.canGoBack).toBe(false)
    return screen
  }
  expect(next()).toBe('MigrationScreen')
  // The migration screen isn't shown if the settings have no link to the new app.
  application.migration_screen_config = { enabled: true }
  expect(next()).toBe('SetupScreen')
  delete auth.setup_screen
  expect(next()).toBe('MaintenanceModeScreen')
  delete application.maintenance_mode
  expect(next()).toBe('AppOutOfDateScreen')
  delete application.required_version
  expect(next()).toBe('OnboardScreen')
  await AsyncStorageUtils.setItem('onbaordingShown', 1)
  expect(next()).toBeUndefined()
  expect(showView).toHaveBeenCalledTimes(1)
  isViewNeeded = false

  expect(handleModalScreens()).toBe(false)
  await new Promise(process.nextTick)
  const { screen, params } = opened()
  expect([screen, JSON.stringify(params)]).toEqual(['MagicLinkModal', '{"link":{}}'])
  expect(readSecret(params.link)).toEqual({ token: 'abc', tosAccepted: false })
  expect(handleModalScreens()).toBe(true)

  store.setSettings({ application: { maintenance_mode: { enabled: true } } })
  expect([handleModalScreens(), handleModalScreens(true)]).toEqual([true, false])
})

test.each([
  ['the notice about maintenance', { application: { maintenance_mode: { enabled: true } } }],
  ['the choice of a country', { auth: { setup_screen: { enabled: true, allowed_country_codes: ['AT', 'DE'] } } }],
])(
  "without a connection, or if the server doesn't answer, %s does not keep signed-in customers from their card",
  (_, settings) => {
    store.setSettings(settings)
    store.dispatch(setAccessToken('token'))
    const canPass = (isInternetAvailable: boolean) => {
      const status = { isConnected: true, isInternetReachable: true, appStartTimedOut: !isInternetAvailable }
      store.dispatch(setNetInfoStatus({ ...status, isInternetAvailable }))
      return handleModalScreens(true)
    }
    expect([canPass(true), canPass(false)]).toEqual([false, true])
    store.dispatch(loadFailed(EXTENSION_SETTINGS_SCHEMA, '', { status: 503 }))
    expect(canPass(true)).toBe(true)
  },
)

test('signed-in customers see all steps that they still have to complete, in order, then the login closes', async () => {
  getBuildConfig().auth = { login_flow: { enabled: false } }
  store.setSettings({
    auth: { attributes: { city: { required: true } }, require_email_verification: true, enable_account_merging: true },
  })
  const notificationpreferences = { is_email_verified: false }
  const user = {
    email: 'mila@dorva.example',
    accepted_tos_version: 1,
    is_mergeable: true,
    is_device_user: false,
    notificationpreferences,
  }
  const next = () => {
    leaveLogin()
    return opened()
  }
  store.dispatch(logout())
  store.dispatch(setAccessToken('token'))
  opened()
  expect(next().screen).toBeUndefined()

  store.signIn({ ...user, fraud_status: 'confirmed' })
  expect(next()).toEqual({ screen: 'FraudScreen', params: { canGoBack: false, fraudStatus: 'confirmed' } })

  store.signIn({ ...user, fraud_status: '' })
  const registration = next()
  expect(registration).toMatchObject({
    screen: 'RegisterScreen',
    params: { needsTos: false, signupMode: false, canGoBack: false },
  })

  store.signIn({ ...user, fraud_status: '', address: { city: 'Linz' } })
  registration.params.onVerificationSuccess()
  const verification = opened()
  expect(verification.screen).toBe('EmailVerificationScreen')

  verification.params.onEmailVerificationSkipped()
  const merge = opened()
  expect(merge.screen).toBe('UserMergeScreen')
  expect(closeStack).not.toHaveBeenCalledWith('tarvik.auth', undefined)

  merge.params.onMergeSkip()
  expect(closeStack).toHaveBeenLastCalledWith('tarvik.auth', undefined)
  store.signIn({ fraud_status: 'confirmed' })
  expect(next().screen).toBeUndefined()
  // The next customer has to pass the steps, too, even without a restart.
  store.signIn({ id: 8, fraud_status: 'confirmed' })
  expect(next().screen).toBe('FraudScreen')
})
