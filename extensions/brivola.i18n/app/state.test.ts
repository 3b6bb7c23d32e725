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
  ["without language settings, customers can't choose a language", {}, [], null],
  [
    "customers can choose any language that the client hasn't disabled",
    { disabled: { de: false, en: true, fr: false } },
    ['de', 'fr'],
    null,
  ],
  ['by default, the content is the same in every language', { channels: { de: 3 } }, [], null],
  ['the content is the same in every language if no language has its own content', { isMultilanguage: true }, [], null],
  ['customers see the content for their language', { isMultilanguage: true, channels: { de: 3 } }, [], 3],
  [
    "the app requests unfiltered content if there is none for the customer's language",
    { isMultilanguage: true, channels: { en: 4 } },
    [],
    undefined,
  ],
])('%s', (_, settings, locales, channel) => {
  store.dispatch(setLocale('de'))
  configure(settings)
  expect(selectors.getActiveLocales(store.getState())).toEqual(locales)
  expect(selectors.getActiveChannelId(store.getState())).toBe(channel)
})

test.each([
  ['the list of languages shows German as "German" and "Deutsch"', 'de', 'German', 'Deutsch'],
  [
    'the list of languages shows Austrian German as "German (Austria)", without a German name',
    'de-AT',
    'German (Austria)',
    undefined,
  ],
  ['an unknown language has no name', 'constructor', undefined, undefined],
])('%s', (_, locale, ...lines) => {
  expect(linesOf(locale)).toEqual(lines)
})
