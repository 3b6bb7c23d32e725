import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { combineReducers, legacy_createStore } from 'redux'
import { storedSlices } from '../../storedSlices'
import { appWillMount, enhancers, keepSlices, purgeStore } from './persistence'

const slices: Record<string, any> = {
  'tarvik.auth': { appsettings: { name: 'Dorva' }, auth: { user: { id: 12 }, access_token: 'secret' } },
  'tarvik.page': { filteredPages: { all: { ids: [1] } }, data: { 1: { name: 'Menu' }, 2: { name: 'A deleted page' } } },
  'brivola.application': { busy: true },
  'brivola.youtube': {
    videos: { 'https://video/channel': { items: [1], links: { next: '?key=secret' }, params: { key: 'secret' } } },
  },
}
const changeOn =
  (type: string, id: string) =>
  (state: any = slices[id], action: any) =>
    action.type === type ? { ...state, changed: true } : state

test('the app stores nothing on the device after a logout', async () => {
  keepSlices(storedSlices)
  const reducers = Object.keys(slices).map(id => [id, changeOn('change', id)])
  const store = legacy_createStore(combineReducers(Object.fromEntries(reducers)), enhancers[0])
  await appWillMount()

  dev.appState.set('background')
  await new Promise(resolve => setTimeout(resolve, 20))
  const entries = await storage.multiGet(await storage.getAllKeys())
  expect(Object.fromEntries(entries.map(([key, text]) => [key.split(':state.')[1], JSON.parse(text!)]))).toEqual({
    'tarvik.auth': { appsettings: { name: 'Dorva' }, auth: { user: { id: 12 } } },
    'tarvik.page': { filteredPages: { all: { ids: [1] } }, data: { 1: { name: 'Menu' } } },
    'brivola.youtube': { videos: { 'https://video/channel': { items: [1] } } },
  })

  await purgeStore()
  store.dispatch({ type: 'change' })
  dev.appState.set('background')
  await new Promise(resolve => setTimeout(resolve, 20))
  expect(await storage.getAllKeys()).toEqual([])
})
