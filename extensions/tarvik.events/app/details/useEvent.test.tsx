import { dev } from '@app/device/dev'
import { announceChange, invalidateAllExcept, registerResource, resourceMiddleware, storage, withResources } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { IMAGE_ATTACHMENTS_SCHEMA } from 'brivola.cms/app/names'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { EVENTS_SCHEME, ext } from '../names'
import { reducer } from '../state'
import { type EventParams, useEvent } from './useEvent'

registerResource({ schema: EVENTS_SCHEME, request: { endpoint: 'https://api.example/{?query*}' } })

const picture = { type: IMAGE_ATTACHMENTS_SCHEMA, id: 'p1' }
const answer = {
  data: [{ type: EVENTS_SCHEME, id: '7', attributes: { name: 'Tasting' }, relationships: { image: { data: picture } } }],
  included: [{ ...picture, attributes: { url: 'https://cdn.example/7.jpg' } }],
}

const respondWith = (body: object) => ({ status: 200, text: async () => JSON.stringify(body) })
const wait = () => act(async () => void (await new Promise(resolve => setTimeout(resolve, 5))))

/** Opens the event's page. */
async function open(fetch: jest.Mock, params: EventParams = { eventId: 7 }) {
  const slices = combineReducers({ [ext()]: reducer, images: storage(IMAGE_ATTACHMENTS_SCHEMA) })
  const store = legacy_createStore(withResources(slices) as any, applyMiddleware(thunk, resourceMiddleware(fetch as any)))
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const { result } = await renderHook(() => useEvent({ params }), { wrapper })
  return { store, page: () => result.current }
}

test.each([
  ['an event opened by its id is loaded with its picture', false],
  ['an event that was still loading during a login is loaded again', true],
])('%s', async (_, signsIn) => {
  let respond = () => {}
  const fetch = jest.fn(async () => respondWith(answer))
  if (signsIn) fetch.mockReturnValueOnce(new Promise(resolve => (respond = () => resolve(respondWith(answer)))))
  const { store, page } = await open(fetch)
  if (signsIn) {
    store.dispatch(invalidateAllExcept([]))
    respond()
    await wait()
    expect(page().event).toBeUndefined()
    act(() => void store.dispatch(announceChange('customer') as any))
  }
  await wait()
  expect(page().event).toMatchObject({ name: 'Tasting', image: { url: 'https://cdn.example/7.jpg' } })
})

test('an event that the client has cancelled is not available, even if a list has shown it before', async () => {
  const fetch = jest.fn(async () => respondWith(answer))
  const { page } = await open(fetch)
  await wait()
  fetch.mockResolvedValue(respondWith({ data: [] }))
  await act(() => page().load())
  expect(page()).toMatchObject({ event: undefined, isLoading: false, hasFailed: false })
})

test('an event that was opened from a list is up to date when the customer returns to the app', async () => {
  const returnToApp = async () => {
    act(() => dev.appState.set('background'))
    act(() => dev.appState.set('active'))
    await wait()
  }
  const fetch = jest.fn().mockRejectedValue(new Error('No connection'))
  const { page } = await open(fetch, { event: { id: '7', name: 'Tasting on Friday' } })
  await returnToApp()
  expect(page().event).toMatchObject({ name: 'Tasting on Friday' })
  fetch.mockResolvedValue(respondWith(answer))
  await returnToApp()
  expect(page().event).toMatchObject({ name: 'Tasting' })
  fetch.mockResolvedValue(respondWith({ data: [] }))
  await returnToApp()
  expect(page()).toMatchObject({ event: undefined, isLoading: false, hasFailed: false })
})
