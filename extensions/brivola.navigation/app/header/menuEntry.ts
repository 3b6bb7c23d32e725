import { getApp } from '@app/framework'
import { getAppAction } from 'brivola.application/app/appActions'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { ScreenProps } from '../routing/routeParams'

/** What the navigation adds to a route says nothing about what the screen shows. */
const added = ['key', 'screenId', 'previousRoute', 'screenSettings', 'shortcut', 'title', 'analyticsPayload']

/** What a screen is called where it is registered. */
export function ownTitleOf({ name, params = {} }: ScreenProps['route']): (() => string) | undefined {
  const title = getApp()?.getScreens()[name]?.title
  return title && (() => title(params))
}

/** Routes say "formId" for what a menu calls "form_id". */
const plain = (name: string) => name.replaceAll('_', '').toLowerCase()
const holds = (settings: object, name: string, value: unknown) =>
  Object.entries(settings).some(([key, own]) => plain(key) === plain(name) && String(own) === String(value))

/** The one entry of the client's navigation that opens the same screen for the same content: switches and handlers may differ. */
function entryThatOpens({ name, params = {} }: ScreenProps['route']): Shortcut | undefined {
  const content = Object.entries(params).filter(
    ([key, value]) => !added.includes(key) && value !== null && ['string', 'number', 'object'].includes(typeof value),
  )
  const entries = getAllShortcuts(getStore().getState()).filter(
    ({ action, screens, settings }) =>
      !getAppAction(action) &&
      screens?.[0]?.canonicalName === name &&
      // A whole record is never what a menu opens.
      content.every(([key, value]) => typeof value !== 'object' && holds(settings ?? {}, key, value)),
  )
  // Without content of its own a screen shows that of the entry which has lent its settings.
  return entries.length === 1 ? entries[0] : entries.find(({ id }) => !content.length && id === params.shortcut?.id)
}

/** The entry that a screen is called after. */
export function menuEntryOf(route: ScreenProps['route']): Shortcut | undefined {
  const shortcut = route.params?.shortcut
  return shortcut?.id && !shortcut.isLent ? shortcut : entryThatOpens(route)
}
