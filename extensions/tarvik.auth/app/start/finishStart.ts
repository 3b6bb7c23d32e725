import { afterInteractions } from '@app/device/after-interactions'
import type { Dispatch, State } from '@app/resources'
import { configUpdateService } from 'brivola.application/app/configuration/ConfigurationUpdateService'
import { getCurrentCountry, setCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { isAuthenticated, isDeviceLoginEnabled } from 'brivola.application/app/customer/selectors'
import { setQueueTargetComplete } from 'brivola.application/app/state/actions'
import { selectors } from 'brivola.i18n/app/state'
import { IconRegistry } from 'tarvik.core-ui/app/buttons/IconRegistry'
import { resolveCountryInfo } from '../country/countryInfo'
import { setupScreenSettings } from '../country/setupScreenSettings'
import { shouldChangeLocale, syncLocaleWithCountry } from '../language/appLanguage'
import { ext } from '../names'
import { createDeviceUserId } from '../profile/deviceUser'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { attempt } from '../session/beforeLogout'
import { checkSystemStatus } from './systemStatus'

async function takePublishedIcons() {
  if (!configUpdateService.isEnabled()) return
  const { resources } = await configUpdateService.getConfigurationUpdate()
  IconRegistry.setIcons(resources['app-assets']?.icons)
}

/** Returns the customer's country. If the client allows only one country, the app stores it without asking. */
async function findCountry(): Promise<string> {
  const current = getCurrentCountry()
  const code = setupScreenSettings.getOnlyCountryCode()
  if (current || !code) return current
  const only = await resolveCountryInfo(code)
  if (only?.cca2) await setCurrentCountry(only)
  return only?.cca2 ?? ''
}

/** Changes the app's language if it isn't available in the visitor's country. Returns true if the app restarts. */
async function alignLanguage(state: State): Promise<boolean> {
  if (!setupScreenSettings.isEnabled() || isAuthenticated(state)) {
    // Only forms need the country's data, so it can load later.
    afterInteractions(resolveCountryInfo)
    return false
  }
  const country = await findCountry()
  if (!country || !shouldChangeLocale(country, selectors.getSelectedLocale(state))) return false
  return (await syncLocaleWithCountry(country)) === true
}

/**
 * Runs the part of the app's start that needs the settings. The navigation is shown afterwards, even if something has failed
 * here.
 */
export async function finishStart(dispatch: Dispatch, getState: () => State): Promise<void> {
  let isRestarting = false
  if (isDeviceLoginEnabled()) createDeviceUserId()
  afterInteractions(checkSystemStatus)
  await attempt('The icons could not be set', takePublishedIcons)
  await attempt('The language could not be aligned with the country', async () => {
    isRestarting = await alignLanguage(getState())
  })
  await attempt('The hidden shortcuts could not be updated', () => dispatch(updateHiddenShortcuts()))
  // The app is about to restart in another language, so this start must not finish.
  if (isRestarting) return new Promise(() => undefined)
  dispatch(setQueueTargetComplete(ext()))
}
