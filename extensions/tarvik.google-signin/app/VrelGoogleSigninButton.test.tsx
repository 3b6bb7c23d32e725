import { dev } from '@app/device/dev'
import { googleSignIn } from '@app/device/sign-in-google'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { reducer } from 'tarvik.auth/app/state/reducer'
import { brivola } from 'tarvik.auth/app/texts'
import { serve } from '../../tarvik.auth/test/fakeServer'
import { showScreen } from '../../tarvik.auth/test/showScreen'
import { VrelGoogleSigninButton } from './VrelGoogleSigninButton'

const handleLoginFailed = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  dev.reset()
  jest.spyOn(console, 'log').mockImplementation()
})
afterEach(() => {
  jest.restoreAllMocks()
  jest.clearAllMocks()
  jest.useRealTimers()
})

test.each<[string, number, () => unknown]>([
  ['who cancel the Google login see no alert', 0, () => (dev.signIn.next = 'cancel')],
  ['see an alert if the Google login fails', 1, () => (dev.signIn.next = 'fail')],
  ['see an alert if Google returns no token', 1, () => jest.spyOn(googleSignIn, 'signIn').mockResolvedValue('')],
  ['see an alert if Google never answers', 1, () => jest.spyOn(googleSignIn, 'signIn').mockReturnValue(new Promise(() => {}))],
])('customers %s, and can try again', async (_, alerts, happen) => {
  const fetch = serve({})
  happen()
  showScreen(<VrelGoogleSigninButton handleLoginFailed={handleLoginFailed} />, { 'tarvik.auth': { reducer, brivola } })
  const button = screen.getByRole('button')
  fireEvent.press(button)
  fireEvent.press(screen.getByTestId('tosModal.checkbox'))
  fireEvent.press(screen.getByTestId('tosModal.acceptButton'))
  await act(() => jest.advanceTimersByTimeAsync(200_000))
  expect(handleLoginFailed).toHaveBeenCalledTimes(alerts)
  expect(button.props.accessibilityState).toMatchObject({ disabled: false })
  expect(fetch).not.toHaveBeenCalled()
})
