import { getApp } from '@app/framework'
import { getAppAction } from 'brivola.application/app/appActions'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { ScreenProps } from '../routing/routeParams'

/** Parameters that the navigation adds to every route. They don't identify the screen's content. */
const navigationParams = ['key', 'screenId', 'previousRoute', 'screenSettings', 'shortcut', 'title', 'analyticsPayload']

/** Returns a function instead of the title, because the title may depend on the language. */
export function registeredTitleOf({ name, params = {} }: ScreenProps['route']): (() => string) | undefined {
  const title = getApp()?.getScreens()[name]?.title
  return title && (() => title(params))
}

/** Makes names comparable: a route may contain "formId" where the settings of a shortcut contain "form_id". */
const plain = (name: string) => name.replaceAll('_', '').toLowerCase()
const holds = (settings: object, name: string, value: unknown) =>
  Object.entries(settings).some(([key, setting]) => plain(key) === plain(name) && String(setting) === String(value))

/** Finds the shortcut that would open this route, if there is exactly one. Flags and functions in `params` are ignored. */
function entryThatOpens({ name, params = {} }: ScreenProps['route']): Shortcut | undefined {
  const content = Object.entries(params).filter(
    ([key, value]) => !navigationParams.includes(key) && value !== null && ['string', 'number', 'object'].includes(typeof value),
  )
  const entries = getAllShortcuts(getStore().getState()).filter(
    ({ action, screens, settings }) =>
      !getAppAction(action) &&
      screens?.[0]?.canonicalName === name &&
      // The settings of a shortcut contain the id of its content, never a whole record.
      content.every(([key, value]) => typeof value !== 'object' && holds(settings ?? {}, key, value)),
  )
  // If several shortcuts open this screen, `params.shortcut` decides, unless other parameters identify the content.
  return entries.length === 1 ? entries[0] : entries.find(({ id }) => !content.length && id === params.shortcut?.id)
}

/** Returns the shortcut that opened the screen. For a screen opened by a link, returns the shortcut with the same content. */
export function menuEntryOf(route: ScreenProps['route']): Shortcut | undefined {
  const shortcut = route.params?.shortcut
  return shortcut?.id && !shortcut.isOnlyForSettings ? shortcut : entryThatOpens(route)
}
