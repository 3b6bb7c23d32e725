import { act, screen } from '@testing-library/react-native'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { GenericProfileComponent } from './GenericProfileComponent'

test('customers whose session has ended can sign in again, instead of reading that they have no points', () => {
  const store = showScreen(<GenericProfileComponent />, {})
  expect(screen.getByTestId('genericProfile.register')).toBeVisible()
  expect(screen.queryByTestId('genericProfile.points')).toBeNull()
  act(() => store.signIn({ first_name: 'Mila' }))
  expect(screen.getByTestId('genericProfile.points')).toBeVisible()
})
