import { deviceInfo } from '@app/device/device-info'
import { platform } from '@app/device/platform'
import { hasExtension } from '@app/framework'
import { isValid, type State } from '@app/resources'
import { getExtensionSettingsAnswer, getVrelSettings } from '@app/settings/selectors'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import type { RouteParams, Screens } from 'brivola.navigation/app/routing/routeParams'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { setupScreenSettings } from '../country/setupScreenSettings'
import { ext } from '../names'
import { getNeededBlockingView } from './externalViews'
import { followMagicLink, getMagicLinkPayload } from './magicLink'
import { closeModalShowing, showModalScreen } from './openGate'

const applicationSettings = (state: State) => getVrelSettings(state, 'application') ?? {}
const getBuildNumber = () => Number.parseInt(deviceInfo.buildNumber, 10)

/**
 * Returns whether the choice of a country and the notice about maintenance may appear. For signed-in customers, both wait until the
 * client's server answers: before that, the country can't be saved, the notice may be outdated, and customers need their card at
 * tills without reception. A phone can be online without reaching the server, for example in a shop's Wi-Fi.
 */
const canKeepFromCard = (state: State) =>
  !isAuthenticated(state) || (getIsInternetAvailable(state) === true && isValid(getExtensionSettingsAnswer(state)))

/** During maintenance, all builds are blocked except those on the `blacklist`. Despite its name, it lists the exceptions. */
export function shouldShowMaintenanceScreen(state: State): boolean {
  const { enabled, blacklist } = applicationSettings(state).maintenance_mode ?? {}
  const exceptions: unknown[] = blacklist?.[platform.os] ?? []
  return Boolean(enabled) && !exceptions.includes(getBuildNumber()) && canKeepFromCard(state)
}

/** Returns whether the client requires a newer build than this one. Build numbers written as strings are ignored. */
export function shouldShowAppOutOfDateScreen(state: State): boolean {
  const { enabled = false, condition = 'always', ...builds } = applicationSettings(state).required_version ?? {}
  const isSignedIn = isAuthenticated(state)
  if (!enabled || (condition === 'logged_in' && !isSignedIn) || (condition === 'logged_out' && isSignedIn)) return false
  const required: unknown = builds[platform.os]
  return typeof required === 'number' && Number.isInteger(required) && required > getBuildNumber()
}

interface Gate {
  screen: keyof Screens
  isDue(state: State): unknown
  params?: RouteParams
}

const CLIENT_CHOOSER = 'tarvik.client-chooser'

/**
 * Returns whether to tell customers that the client has moved to another app. Needs a link to that app: signed-in customers get a
 * personal one, visitors the default link from the settings.
 */
export function shouldShowMigrationScreen(state: State): boolean {
  const { enabled = false, default_link: link } = applicationSettings(state).migration_screen_config ?? {}
  const hasLink = Boolean(link?.[platform.os]) || isAuthenticated(state)
  if (enabled && !hasLink) warnDevelopers(`application.migration_screen_config has no default_link for ${platform.os}.`)
  return enabled && hasLink
}

const shouldShowSetupScreen = () =>
  setupScreenSettings.isEnabled() && !getCurrentCountry() && setupScreenSettings.getAllowedCountryCodes().length > 1

// The misspelling must stay, because phones have this key in their storage.
const ONBOARDING_SHOWN = 'onbaordingShown'
/** Whether the slides were shown since the app started. Prevents showing them again if the storage fails. */
let wasOnboardingShown = false

export function rememberOnboarding(): Promise<unknown> {
  wasOnboardingShown = true
  return AsyncStorageUtils.setItem(ONBOARDING_SHOWN, 1)
}

const shouldShowOnboardScreen = (state: State) =>
  !wasOnboardingShown &&
  !AsyncStorageUtils.getCachedItem(ONBOARDING_SHOWN) &&
  Boolean(getVrelSettings(state, 'application')?.onboarding_slides?.length)

const shouldShowClientChooserScreen = () =>
  hasExtension(CLIENT_CHOOSER) && !String(AsyncStorageUtils.getCachedItem('CUSTOM_CLIENT_ID') ?? '').trim()

/** Screens that block the app for everybody, signed in or not. The first one that is due is shown. */
const gates: Gate[] = [
  { screen: ext('MigrationScreen'), isDue: shouldShowMigrationScreen },
  {
    screen: ext('SetupScreen'),
    isDue: state => canKeepFromCard(state) && shouldShowSetupScreen(),
    params: { onSetupCompleted: () => handleModalScreens(), allowGuessedCountry: true },
  },
  { screen: ext('MaintenanceModeScreen'), isDue: shouldShowMaintenanceScreen },
  { screen: ext('AppOutOfDateScreen'), isDue: shouldShowAppOutOfDateScreen },
  { screen: ext('OnboardScreen'), isDue: shouldShowOnboardScreen },
  { screen: `${CLIENT_CHOOSER}.ClientChooserStartScreen`, isDue: shouldShowClientChooserScreen },
]
const isGate = (screen: string) => gates.some(gate => gate.screen === screen)

let isCompleted = false

function showNext(state: State): boolean {
  const show = ({ isDue, screen, params }: Gate) =>
    isDue(state) && showModalScreen(screen, { ...params, canGoBack: false }, isGate)
  if (gates.some(show)) return true
  const view = getNeededBlockingView()
  if (view) {
    view.show()
    return true
  }
  const link = getMagicLinkPayload(state)
  // Replaces the introduction, for example. Otherwise, that would appear again if the customer cancels the login.
  if (link) followMagicLink(link, isGate)
  return Boolean(link)
}

/**
 * Shows the next screen that customers have to pass before they use the app. Returns true if none is left. After that, only
 * checks again with `force`.
 */
export function handleModalScreens(force = false): boolean {
  if (isCompleted && !force) return true
  if (showNext(getStore().getState())) return false
  closeModalShowing(isGate)
  isCompleted = true
  return true
}
