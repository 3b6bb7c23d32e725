import { dev } from '@app/device/dev'
import { files } from '@app/device/files'
import { loaded } from '@app/resources'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { APP_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { stateOf } from 'tarvik.auth/test/stateOf'
import { getAnimations, middleware, reducer } from './clientAnimations'
import { colorizeLottie } from './colorizeLottie'

const download = jest.spyOn(files, 'download')
const settled = () => new Promise(resolve => setTimeout(resolve, 20))

beforeEach(() => {
  dev.reset()
  download.mockClear()
})

async function loadSettings(settings: object) {
  const store = legacy_createStore(combineReducers({ 'tarvik.animations': reducer }), applyMiddleware(...middleware) as any)
  store.dispatch(loaded(APP_SETTINGS_SCHEMA, settings))
  await settled()
  return getAnimations(stateOf(store.getState()))
}

test('an animation is downloaded once, and again only if its address or file has changed', async () => {
  dev.files.answers = {
    'https://c.example/a': { status: 200, text: '{"layers":[]}' },
    'https://c.example/b': { status: 200, text: '{"layers":[1]}' },
    'https://c.example/page': { status: 200, text: '<html>' },
  }
  const congrats = (address: string) =>
    loadSettings({ congrats_animation: `https://c.example/${address}`, rating_animation: null })
  expect((await congrats('a'))?.congratsAnimation).toMatch(/congratsAnimation\.json$/)
  await congrats('a')
  expect(download).toHaveBeenCalledTimes(1)
  await congrats('b')
  await congrats('a')
  expect(download).toHaveBeenCalledTimes(3)
  // An error page from the server doesn't replace the stored animation.
  expect(await congrats('page')).toBeUndefined()
  expect(await files.read((await congrats('a'))!.congratsAnimation!)).toBe('{"layers":[]}')
  expect(download).toHaveBeenCalledTimes(4)
})

test('colouring an animation returns a copy with the same opacity', () => {
  const animation = { layers: [{ c: { k: [0, 0, 0, 0.5] } }] }
  const coloured = colorizeLottie(animation, { 'layers.0.c.k': '#ff8000', 'layers.0.d': '' })
  expect(coloured).toEqual({ layers: [{ c: { k: [1, 0.5, 0, 0.5] } }] })
  expect(animation.layers[0]!.c.k[0]).toBe(0)
})
