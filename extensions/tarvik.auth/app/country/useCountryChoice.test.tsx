import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { neverAnswer, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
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
