import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startStore } from '../../../test/startStore'
import { useScreenForm } from './useScreenForm'

const openLogin = () =>
  renderHook(() => useScreenForm(false), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>,
  })

test('a reopened login contains what a customer with a device account typed, but not after they have registered', () => {
  const store = startStore()
  store.signIn({ is_device_user: true })
  const first = openLogin()
  act(() => first.result.current.enter({ identifier: 'ida@dorva.example', city: 'Linz', password: 'kaffee-mit-milch' }))
  first.unmount()
  const again = openLogin()
  expect(again.result.current.state().values).toEqual({ identifier: 'ida@dorva.example', city: 'Linz' })

  act(() => store.signIn({ is_device_user: false }))
  // The next step opens before the login closes.
  expect(openLogin().result.current.state().values).toEqual({})
  again.unmount()
  expect(openLogin().result.current.state().values).toEqual({})
})
