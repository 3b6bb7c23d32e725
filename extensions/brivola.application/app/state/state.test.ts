import { type App, type AppStore, REHYDRATE } from '@app/framework'
import { loadFailed } from '@app/resources'
import { getExtensionServiceUrl, getExtensionSettings } from '@app/settings/selectors'
import { configuration } from '@client/document'
import { createStore } from 'brivola.redux/app/createStore'
import { readDocument } from '../configuration/readDocument'
import { CONFIGURATION_SCHEMA, CONFIGURATION_TAG, ext } from '../names'
import { AppInitQueue } from './AppInitQueue'
import { hideShortcuts, loadLocalConfiguration, setQueueTargetComplete, showAllShortcuts, showShortcut } from './actions'
import { reducer } from './reducer'
import {
  getAllShortcuts,
  getAppInitQueueComplete,
  getConfiguration,
  getHiddenShortcuts,
  isConfigurationLoaded,
} from './selectors'

AppInitQueue.addExtension('tarvik.auth')
AppInitQueue.addExtension('brivola.theme')
const start = () => createStore({ getExtensions: () => ({ [ext()]: { reducer } }) } as unknown as App) as unknown as AppStore

test('the configuration counts as loaded once it is in the store', () => {
  const { dispatch, getState } = start()
  expect([isConfigurationLoaded(getState()), getAllShortcuts(getState())]).toEqual([false, []])
  dispatch(loadFailed(CONFIGURATION_SCHEMA, CONFIGURATION_TAG))
  expect(isConfigurationLoaded(getState())).toBe(false)

  dispatch(loadLocalConfiguration())
  expect(isConfigurationLoaded(getState())).toBe(true)
  expect(getConfiguration(getState()).navigation[0]!.children!.map(({ title }) => title)).toEqual([
    'Treueclub',
    'Filialen',
    'Entdecken',
    'Nachrichten',
    'Mehr',
  ])
  const shortcuts = getAllShortcuts(getState())
  const ids = configuration.included.filter(({ type }) => type === 'brivola.core.shortcuts').map(({ id }) => id)
  expect(shortcuts.map(({ id }) => id)).toEqual(ids)
})

test('the list of shortcuts stays the same object until the configuration changes', () => {
  const { dispatch, getState } = start()
  dispatch(loadLocalConfiguration())
  const shortcuts = getAllShortcuts(getState())
  dispatch(hideShortcuts(['1']))
  expect(getAllShortcuts(getState())).toBe(shortcuts)
})

test('an extension has no settings by default', () => {
  const { dispatch, getState } = start()
  dispatch(loadLocalConfiguration())
  const settingsOf = (extension: string) => getExtensionSettings(getState(), extension as 'tarvik.auth')
  expect(settingsOf('tarvik.auth')).toMatchObject({ allScreensProtected: true })
  for (const extension of ['tarvik.news', 'tarvik.unknown', 'constructor']) expect(settingsOf(extension)).toEqual({})
  expect(getExtensionServiceUrl(getState(), 'brivola.application', 'proxy')).toBe('http://localhost:4181')
  expect(getExtensionServiceUrl(getState(), 'brivola.application', 'constructor')).toBeUndefined()
  expect(getExtensionServiceUrl(getState(), 'brivola.cms', 'cms')).toMatch(/\/api\/v1\/clients\/6f1f7c1e/)
})

test('hidden menu entries are visible again after a restart of the app', () => {
  const { dispatch, getState } = start()
  dispatch(hideShortcuts(['1', '2']))
  dispatch(hideShortcuts(new Set(['2', '3'])))
  dispatch(showShortcut('1'))
  dispatch({ type: REHYDRATE, payload: { [ext()]: { hiddenShortcuts: ['9'], appInitQueue: {} } } })
  expect(getHiddenShortcuts(getState())).toEqual(['2', '3'])
  dispatch(showAllShortcuts())
  expect(getHiddenShortcuts(getState())).toEqual([])

  for (const [extension, isComplete] of [
    ['tarvik.auth', false],
    ['tarvik.stranger', false],
    ['brivola.theme', true],
  ] as const) {
    dispatch(setQueueTargetComplete(extension))
    expect(getAppInitQueueComplete(getState())).toBe(isComplete)
  }
})

test('configuration values of the wrong type are ignored', () => {
  const { dispatch, getState } = start()
  const attributes = {
    canonicalName: 'a.b',
    title: null,
    screens: [null, { canonicalName: '' }, { canonicalName: 'a.List', settings: { cols: 'three', rows: 2 } }],
    settings: { brivolaAuth: { protected: true, userGroups: [null, { id: 7 }] }, hidden: 'true', url: null },
  }
  const included = [
    { type: 'brivola.core.shortcuts', id: '1', attributes },
    {
      type: 'brivola.core.shortcuts',
      id: '2',
      attributes: { title: 'Menu', screens: null, settings: null },
      // A single record where the app expects a list
      relationships: { children: { data: { type: 'brivola.core.shortcuts', id: '1' } } },
    },
    { type: 'brivola.core.extensions', id: 'tarvik.auth', attributes: { settings: { providers: null, signupEnabled: true } } },
  ]
  dispatch(loadLocalConfiguration({ ...configuration, included }))
  const first = expect.objectContaining({
    title: '',
    screens: [{ canonicalName: 'a.List', settings: { rows: 2 } }],
    settings: { brivolaAuth: { protected: true, userGroups: [{ id: 7 }] } },
  })
  expect(getAllShortcuts(getState())).toEqual([
    first,
    { id: '2', type: 'brivola.core.shortcuts', canonicalName: '', title: 'Menu', children: [first] },
  ])
  expect(getExtensionSettings(getState(), 'tarvik.auth')).toEqual({ signupEnabled: true })
})

test("if a theme colour is missing or misspelt, the build's colour is used", () => {
  const theme = configuration.included.find(({ type }) => type === 'brivola.core.themes')!
  const variables = { text: { color: 'gren' }, lineColor: '#123456' }
  const served = { ...theme, attributes: { ...theme.attributes, settings: { variables } } }
  const [read] = readDocument({ ...configuration, included: [served] }).included
  expect(read!.attributes.settings.variables).toEqual({ ...theme.attributes.settings.variables, lineColor: '#123456' })
})
