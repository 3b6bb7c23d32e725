import { render, screen, waitFor } from '@testing-library/react-native'
import { Root } from './Root'

jest.mock('@app/device/splash', () => require('../../platform/device/splash/index.native'))
jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }))
jest.mock('../../extensions', () => ({
  extensionRegistry: {
    broken: {
      render() {
        throw new Error('no style')
      },
    },
  },
}))

test("if the app crashes while it starts, the start picture doesn't cover the question to open it again", async () => {
  const error = jest.spyOn(console, 'error').mockImplementation()
  render(<Root />)
  expect(screen.getByTestId('splash')).toBeTruthy()
  expect(await screen.findByTestId('openAgain.button')).toBeTruthy()
  await waitFor(() => expect(screen.queryByTestId('splash')).toBeNull())
  error.mockRestore()
})
