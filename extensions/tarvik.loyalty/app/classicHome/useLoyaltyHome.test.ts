import { loadFailed } from '@app/resources'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { announceCustomer } from 'tarvik.auth/app/session/signInWith'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from '../state/reducer'
import type { ScreenSettings } from './homeSettings'
import { useLoyaltyHome } from './useLoyaltyHome'

jest.mock('tarvik.auth/app/session/signInWith', () => ({ announceCustomer: jest.fn() }))

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

test('if the profile could not be loaded at startup, pulling down the home also applies its language and country', async () => {
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  store.signIn({ customer_id: '40018' })
  store.dispatch(loadFailed(USER_PROFILE_SCHEMA, 'me', { status: 503 }))
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { customer_id: '40018', locale: 'en' } }
  serve({ '/users/profile/': answerWith(200, { data: profile }) })
  const props = { screen: {} as ScreenSettings, canShowCard: true, inviteFriends: jest.fn(), showCard: jest.fn() }
  const { result } = renderHook(() => useLoyaltyHome(props), { wrapper })
  await act(async () => void (await result.current.refreshLoyaltyContent()))
  expect(announceCustomer).toHaveBeenCalledWith(expect.anything(), expect.objectContaining({ locale: 'en' }))
})
