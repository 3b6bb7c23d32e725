import { getApp } from '@app/framework'
import { entry } from '@app/resources'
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

/** The one entry of the client's navigation that opens the same screen for the same content: switches and handlers may differ. */
export function menuEntryOf({ name, params = {} }: ScreenProps['route']): Shortcut | undefined {
  const content = Object.entries(params).filter(
    ([key, value]) => !added.includes(key) && value !== null && ['string', 'number', 'object'].includes(typeof value),
  )
  const entries = getAllShortcuts(getStore().getState()).filter(
    ({ screens, settings }) =>
      screens?.[0]?.canonicalName === name &&
      // A whole record is never what a menu opens.
      content.every(([key, value]) => typeof value !== 'object' && String(entry(settings ?? {}, key)) === String(value)),
  )
  return entries.length === 1 ? entries[0] : undefined
}
