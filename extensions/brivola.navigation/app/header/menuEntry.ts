import { getApp } from '@app/framework'
import { getAppAction } from 'brivola.application/app/appActions'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getAllShortcuts } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { ScreenProps } from '../routing/routeParams'

/** Any route can have these parameters, so they are ignored when a route is compared with a shortcut. */
const navigationParams = ['key', 'screenId', 'previousRoute', 'screenSettings', 'shortcut', 'title', 'analyticsPayload']

/** Returns a function that returns the screen's default title in the current language. */
export function registeredTitleOf({ name, params = {} }: ScreenProps['route']): (() => string) | undefined {
  const title = getApp()?.getScreens()[name]?.title
  return title && (() => title(params))
}

/** Makes names comparable: a route may contain "formId" where the settings of a shortcut contain "form_id". */
const plain = (name: string) => name.replaceAll('_', '').toLowerCase()
const holds = (settings: object, name: string, value: unknown) =>
  Object.entries(settings).some(([key, setting]) => plain(key) === plain(name) && String(setting) === String(value))

/** Returns whether the screen's default title depends on this flag. If so, the flag changes what the screen is for. */
function changesTitle(flag: string, { params, ...route }: ScreenProps['route']): boolean {
  const titleWith = (value?: object) => registeredTitleOf({ ...route, params: { ...params, ...value } })?.()
  return titleWith() !== titleWith({ [flag]: false })
}

/** Finds the shortcut that would open this screen with the same parameters. Ignores functions and most flags in `params`. */
function entryThatOpens(route: ScreenProps['route']): Shortcut | undefined {
  const { name, params = {} } = route
  const content = Object.entries(params).filter(([key, value]) => {
    if (navigationParams.includes(key) || value === null) return false
    return typeof value === 'boolean' ? changesTitle(key, route) : ['string', 'number', 'object'].includes(typeof value)
  })
  const entries = getAllShortcuts(getStore().getState()).filter(
    ({ action, screens, settings }) =>
      !getAppAction(action) &&
      screens?.[0]?.canonicalName === name &&
      // A parameter with a record matches no shortcut, because settings only contain ids.
      content.every(([key, value]) => typeof value !== 'object' && holds(settings ?? {}, key, value)),
  )
  // If several shortcuts open this screen without any parameters, uses the one in `params.shortcut`.
  return entries.length === 1 ? entries[0] : entries.find(({ id }) => !content.length && id === params.shortcut?.id)
}

/** Returns the shortcut that opened the screen. If a link opened it, returns the shortcut that would open the same screen. */
export function menuEntryOf(route: ScreenProps['route']): Shortcut | undefined {
  const shortcut = route.params?.shortcut
  return shortcut?.id && !shortcut.isOnlyForSettings ? shortcut : entryThatOpens(route)
}
