import type { App, AppStore } from '@app/framework'
import { variable } from '@app/kit'
import { THEMES_SCHEMA } from 'brivola.application/app/names'
import { loadLocalConfiguration } from 'brivola.application/app/state/actions'
import { reducer as application } from 'brivola.application/app/state/reducer'
import { createStore } from 'brivola.redux/app/createStore'
import { Appearance } from 'react-native'
import { SELECT_THEME } from '../names'
import { setThemeResolvers } from '../state/actions'
import { reducer } from '../state/reducer'
import { getAppStyle, getSelectedThemeId } from '../state/selectors'
import { chooseTheme } from './chooseTheme'

const theme = (id: string, canonicalName = id) => ({
  type: THEMES_SCHEMA,
  id,
  attributes: { canonicalName, icons: 'https://cdn.example/', iconsIncluded: [], settings: { variables: { name: id } } },
})
const identifier = ({ type, id }: { type: string; id: string }) => ({ type, id })

interface Client {
  themes: ReturnType<typeof theme>[]
  activeTheme?: string
  settings?: object
  /** The theme that the customer has chosen earlier. */
  chosen?: string
}

function start({ themes, activeTheme = 'day', settings = {}, chosen }: Client) {
  const extensions = { 'brivola.application': { reducer: application }, 'brivola.theme': { reducer } }
  const store: AppStore = createStore({ getExtensions: () => extensions } as unknown as App)
  const draw = () => ({ drawn: variable('name') ?? 'built-in' })
  store.dispatch(setThemeResolvers({ day: draw, night: draw, 'tarvik.vethora.vethora': draw }))
  const relationships = {
    themes: { data: themes.map(identifier) },
    activeTheme: { data: identifier({ type: THEMES_SCHEMA, id: activeTheme }) },
  }
  const extension = { type: 'brivola.core.extensions', id: 'brivola.theme', attributes: { settings } }
  const data = { type: 'brivola.core.configuration', id: '1', attributes: {}, relationships }
  store.dispatch(loadLocalConfiguration({ data, included: [...themes, extension] } as any))
  if (chosen) store.dispatch({ type: SELECT_THEME, payload: chosen })

  chooseTheme(store)
  return { drawn: getAppStyle(store.getState()).drawn, remembered: getSelectedThemeId(store.getState()) }
}

const both = [theme('night'), theme('day')]
const automatic = { autoSelectEnabled: true, darkThemeId: 'night', lightThemeId: 'day' }

test.each<[string, Client, 'dark' | 'light' | null, string, string | null]>([
  ["the client's theme", { themes: both }, 'dark', 'day', 'day'],
  [
    "the client's theme, even if another one has the same name",
    { themes: [theme('night', 'day'), theme('day')] },
    null,
    'day',
    'day',
  ],
  ['the dark theme if the device is in dark mode', { themes: both, settings: automatic }, 'dark', 'night', 'night'],
  [
    'the light theme if the device is in light mode',
    { themes: both, activeTheme: 'night', settings: automatic },
    'light',
    'day',
    'day',
  ],
  ["the client's theme if the device reports no mode", { themes: both, settings: automatic }, null, 'day', 'day'],
  [
    'the theme that the customer has chosen, even if the device is in dark mode',
    { themes: both, settings: automatic, chosen: 'day' },
    'dark',
    'day',
    'day',
  ],
  [
    "the client's theme if the one that the customer has chosen no longer exists",
    { themes: both, chosen: 'spring' },
    null,
    'day',
    'spring',
  ],
  [
    "another theme if the build lacks the client's",
    { themes: [theme('spring'), theme('night')], activeTheme: 'spring' },
    null,
    'night',
    null,
  ],
  ["the build's own theme if no other one works", { themes: [theme('spring')], activeTheme: 'spring' }, null, 'built-in', null],
])('the app starts with %s', (_, client, scheme, drawn, remembered) => {
  jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue(scheme as any)
  expect(start(client)).toEqual({ drawn, remembered })
})
