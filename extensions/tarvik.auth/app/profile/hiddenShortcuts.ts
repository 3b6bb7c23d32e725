import type { Dispatch, State } from '@app/resources'
import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { hideShortcuts, showAllShortcuts } from 'brivola.application/app/state/actions'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { setupScreenSettings } from '../country/setupScreenSettings'

/** Returns the user groups for which a shortcut is meant. An empty list means everybody. Ids may be numbers or strings. */
const groupsOf = ({ settings }: Shortcut) => (settings?.brivolaAuth?.userGroups ?? []).map(({ id }) => String(id))

/** Returns the shortcuts that need a status which the customer doesn't have. */
function getLockedShortcuts(state: State, shortcuts: Shortcut[]): string[] {
  const unlocked = getUserStatus(state).map(({ definition_app }) => String(definition_app?.brivola_user_group_id ?? ''))
  return shortcuts
    .filter(shortcut => groupsOf(shortcut).length > 0 && !groupsOf(shortcut).some(id => unlocked.includes(id)))
    .map(({ id }) => id)
}

/** Returns the shortcuts that are only for other countries. */
function hiddenInCountry(shortcuts: Shortcut[], unlockedByStatus: string[]): string[] {
  const group = setupScreenSettings.getCountriesConfig()[getCurrentCountry()]?.brivola_user_group_id
  if (!group) return []
  return shortcuts
    .filter(shortcut => !unlockedByStatus.includes(shortcut.id))
    .filter(shortcut => groupsOf(shortcut).length > 0 && !groupsOf(shortcut).includes(String(group)))
    .map(({ id }) => id)
}

/** Updates which shortcuts the navigation hides from this customer. */
export const updateHiddenShortcuts = () => (dispatch: Dispatch, getState: () => State) => {
  const state = getState()
  const shortcuts = getAllShortcuts(state)
  const auth = getVrelSettings(state, 'auth')
  const unlockedByStatus: string[] = auth?.user_required_shortcuts ?? []
  const switchedOff = getVrelSettings(state, 'navigation')?.hidden_shortcuts ?? auth?.hidden_shortcuts ?? {}
  const needStatus = getExtensionSettings(state, 'tarvik.auth').allScreensProtected
    ? shortcuts
    : shortcuts.filter(({ id }) => unlockedByStatus.includes(id))

  const hidden = new Set([
    ...shortcuts.filter(({ id, settings }) => Object.hasOwn(switchedOff, id) || settings?.hidden === true).map(({ id }) => id),
    ...hiddenInCountry(shortcuts, unlockedByStatus),
    ...getLockedShortcuts(state, needStatus),
  ])
  dispatch(showAllShortcuts())
  if (hidden.size) dispatch(hideShortcuts([...hidden]))
}
