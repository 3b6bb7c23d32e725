import type { App, AppStore } from '@app/framework'
import { loaded } from '@app/resources'
import { EXTENSIONS_SCHEMA } from 'brivola.application/app/names'
import { reducer as application } from 'brivola.application/app/state/reducer'
import { createStore } from 'brivola.redux/app/createStore'
import dayjs from 'dayjs'
import { I18n } from './I18n'
import { linesOf } from './languages/Languages'
import { changeLocaleMiddleware, reducer, selectors, setLocale } from './state'

const registry = {
  'brivola.application': { reducer: application },
  'brivola.i18n': { reducer, middleware: changeLocaleMiddleware },
}
const store = createStore({ getExtensions: () => registry } as unknown as App) as unknown as AppStore
const configure = (settings: object) =>
  store.dispatch(loaded(EXTENSIONS_SCHEMA, { data: [{ type: EXTENSIONS_SCHEMA, id: 'brivola.i18n', attributes: { settings } }] }))

test('texts and dates switch language before anything is redrawn', () => {
  const seen: string[][] = []
  const stop = store.subscribe(() => seen.push([selectors.getSelectedLocale(store.getState()), I18n.locale, dayjs.locale()]))
  store.dispatch(setLocale('de-AT'))
  stop()
  expect(seen).toEqual([['de-AT', 'de-AT', 'de']])
})

test.each([
  [{}, [], null],
  [{ disabled: { de: false, en: true, fr: false } }, ['de', 'fr'], null],
  [{ channels: { de: 3 } }, [], null],
  [{ isMultilanguage: true }, [], null],
  [{ isMultilanguage: true, channels: { de: 3 } }, [], 3],
  [{ isMultilanguage: true, channels: { en: 4 } }, [], undefined],
])('with the settings %p, customers can choose the languages %p and see the content channel %p', (settings, locales, channel) => {
  store.dispatch(setLocale('de'))
  configure(settings)
  expect(selectors.getActiveLocales(store.getState())).toEqual(locales)
  expect(selectors.getActiveChannelId(store.getState())).toBe(channel)
})

test.each([
  ['de', 'German', 'Deutsch'],
  ['de-AT', 'German (Austria)', undefined],
  ['constructor', undefined, undefined],
])('the row for the language %s shows %p and %p', (locale, ...lines) => {
  expect(linesOf(locale)).toEqual(lines)
})
