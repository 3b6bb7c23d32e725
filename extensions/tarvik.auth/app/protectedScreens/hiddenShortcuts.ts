import type { Dispatch, State } from '@app/resources'
import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getStatusGroups, isForGroups } from 'brivola.application/app/customer/relationship'
import { hideShortcuts, showAllShortcuts } from 'brivola.application/app/state/actions'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { setupScreenSettings } from '../country/setupScreenSettings'

/** Updates which shortcuts the navigation hides from this customer. */
export const updateHiddenShortcuts = () => (dispatch: Dispatch, getState: () => State) => {
  const state = getState()
  const auth = getVrelSettings(state, 'auth')
  const switchedOff = getVrelSettings(state, 'navigation')?.hidden_shortcuts ?? auth?.hidden_shortcuts ?? {}
  const { allScreensProtected } = getExtensionSettings(state, 'tarvik.auth')
  const country = setupScreenSettings.getCountriesConfig()[getCurrentCountry()]?.brivola_user_group_id
  const statuses = getStatusGroups(state)

  function isHidden(shortcut: Shortcut): boolean {
    const { id, settings } = shortcut
    const needsStatus = auth?.user_required_shortcuts?.includes(id)
    const isForStatus = !(needsStatus || allScreensProtected) || isForGroups(shortcut, statuses)
    // Entries that need a status are for all countries.
    const isForCountry = !country || needsStatus || isForGroups(shortcut, [country])
    return Object.hasOwn(switchedOff, id) || settings?.hidden === true || !isForStatus || !isForCountry
  }
  const hidden = getAllShortcuts(state).filter(isHidden)
  dispatch(showAllShortcuts())
  if (hidden.length) dispatch(hideShortcuts(hidden.map(({ id }) => id)))
}
