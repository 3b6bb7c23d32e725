import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { getStoredCountry } from 'brivola.application/app/customer/currentCountry'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, neverAnswer, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { setAccessToken } from '../state/actions'
import { registerResources } from '../state/resources'
import { useCountryChoice } from './useCountryChoice'

const austria = { cca2: 'AT', name: 'Austria' }
const switzerland = { cca2: 'CH', name: 'Switzerland' }
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>

test("while a country's terms are loading, customers can't choose another country, whose terms they would accept unseen", async () => {
  startStore().signIn({})
  serve({ 'tos-status': neverAnswer })
  const { result } = await renderHook(() => useCountryChoice(jest.fn(), false), { wrapper })
  await act(async () => result.current.select(austria))
  await act(async () => result.current.confirm())
  await act(async () => result.current.select(switzerland))
  expect(result.current).toMatchObject({ selected: austria, isBusy: true })
})

test("the country only changes if the server has stored the consent to the country's terms", async () => {
  startStore().signIn({})
  registerResources()
  const fetch = serve({ 'tos-status': answerWith(200, { code: 'TOS_REQUIRED' }), 'accept-tos': answerWith(400) })
  const { result } = await renderHook(() => useCountryChoice(jest.fn(), false), { wrapper })
  await act(async () => result.current.select(austria))
  await act(async () => result.current.confirm())
  await act(async () => result.current.acceptTerms())
  await waitFor(() => expect(dev.alert.shown).toBeTruthy())
  expect(fetch.mock.calls.filter(([url]) => url.includes('/profile/'))).toEqual([])
})

test("customers who restart the app themselves after choosing a country get the country's language, too", async () => {
  jest.useFakeTimers()
  const store = startStore()
  store.setSettings({ auth: { setup_screen: { countries_config: { AT: { locales: ['de'] } } } } })
  const { result } = await renderHook(() => useCountryChoice(jest.fn(), false), { wrapper })
  await act(async () => result.current.select(austria))
  await act(async () => result.current.confirm())
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(dev.alert.shown?.buttons).toHaveLength(1)
  expect(dev.storage.entries.get('selected_locale')).toBe('de')
})

test("if a browser refuses to store anything, customers get past the choice of a country in the app's current language", async () => {
  jest.useFakeTimers()
  const store = startStore()
  store.setSettings({ auth: { setup_screen: { countries_config: { AT: { locales: ['de'] } } } } })
  jest.spyOn(storage, 'multiSet').mockRejectedValueOnce(new Error('refused'))
  const onDone = jest.fn()
  const { result } = await renderHook(() => useCountryChoice(onDone, false), { wrapper })
  await act(async () => result.current.select(austria))
  await act(async () => result.current.confirm())
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(onDone).toHaveBeenCalled()
})

test('visitors can choose a country, even on a phone to which the app was copied with a profile, but without the session', async () => {
  jest.useFakeTimers()
  const store = startStore()
  store.signIn({})
  store.dispatch(setAccessToken(''))
  serve({ 'tos-status': answerWith(401) })
  const { result } = await renderHook(() => useCountryChoice(jest.fn(), false), { wrapper })
  await act(async () => result.current.select(switzerland))
  await act(async () => result.current.confirm())
  await act(() => jest.advanceTimersByTimeAsync(1000))
  expect(getStoredCountry()).toEqual(switzerland)
})
