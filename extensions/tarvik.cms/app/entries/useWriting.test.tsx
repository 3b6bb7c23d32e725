import { dev } from '@app/device/dev'
import { act, renderHook } from '@testing-library/react-native'
import * as container from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import type { CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import { loadEntries, reducer, registerModels } from '../models'
import { useWriting } from './useWriting'

jest.mock('brivola.navigation/app/decorators/focus', () => ({ useOnReturn: () => undefined, useIsHere: () => () => true }))
jest.mock('../texts', () => ({ t: (key: string) => key }))

const fields: CmsField[] = [{ key: 'guests', type: 'number', required: true }]

/** Opens the form above `screensBelow` others. Without any, it is the first screen of a tab. */
async function openForm(screensBelow = 1) {
  dev.reset()
  const store = startStore({ 'tarvik.cms': { reducer } })
  registerModels()
  await store.dispatch(loadEntries('tickets'))
  const getState = () => ({ type: 'stack', index: screensBelow })
  const navigation = { isFocused: () => true, goBack: jest.fn(), getState, getParent: () => undefined }
  const screen = { navigation, route: { params: { cmsModelKey: 'tickets' } } } as any
  const { result } = renderHook(() => useWriting(screen, fields), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>,
  })
  const enter = () => act(() => result.current.enter('guests', '4'))
  enter()
  return { navigation, enter, send: () => act(async () => void (await result.current.send())) }
}

test.each([
  ['the form closes after a lost response if the entry was stored', '4', 1],
  ['the form stays open after a lost response if the entry was not stored', undefined, 0],
  ["somebody else's new entry doesn't close the form", '2', 0],
])('%s', async (_, guests, count) => {
  jest.spyOn(console, 'warn').mockImplementation()
  const entries = [{ id: '1', type: 'tarvik.cms.model-instances', attributes: { data: { guests: '4' } } }]
  globalThis.fetch = jest.fn(async (_url, { method } = {}) => {
    if (method !== 'POST') return answerWith(200, { data: entries })()
    if (guests) entries.push({ ...entries[0]!, id: '2', attributes: { data: { guests } } })
    throw new TypeError('Failed to fetch')
  }) as unknown as typeof globalThis.fetch
  const { navigation, send } = await openForm()
  await send()
  expect(navigation.goBack).toHaveBeenCalledTimes(count)
})

test('if the customer has closed the form before a new entry is stored, the app tells them that the entry has arrived', async () => {
  globalThis.fetch = jest.fn(answerWith(201, { data: [] })) as unknown as typeof globalThis.fetch
  const { send } = await openForm()
  jest.spyOn(container, 'noteScreen').mockReturnValue(() => false)
  await send()
  expect(dev.alert.shown?.title).toBe('cmsCreateScreen.arrivedTitle')
})

test('a form that is the first screen of a tab stays open, tells the customer that the entry has arrived, and sends the next one', async () => {
  const fetch = jest.fn(answerWith(201, { data: [] }))
  globalThis.fetch = fetch as unknown as typeof globalThis.fetch
  const { navigation, enter, send } = await openForm(0)
  await send()
  expect(dev.alert.shown?.title).toBe('cmsCreateScreen.arrivedTitle')
  const requests = fetch.mock.calls.length
  enter()
  await send()
  expect(fetch.mock.calls.length).toBeGreaterThan(requests)
  expect(navigation.goBack).not.toHaveBeenCalled()
})
