import { dev } from '@app/device/dev'
import { facebook } from '@app/device/sign-in-facebook'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { reducer } from 'tarvik.auth/app/state/reducer'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { brivola } from 'tarvik.auth/app/texts'
import { answerWith, serve } from '../../tarvik.auth/test/fakeServer'
import { showScreen } from '../../tarvik.auth/test/showScreen'
import { FacebookButton } from './FacebookButton'

const handleLoginFailed = jest.fn()

beforeAll(() => registerResources())
beforeEach(() => {
  jest.useFakeTimers()
  dev.reset()
  showScreen(<FacebookButton handleLoginFailed={handleLoginFailed} />, {
    'tarvik.auth': { reducer, brivola },
  })
})
afterEach(() => {
  jest.restoreAllMocks()
  jest.clearAllMocks()
  jest.useRealTimers()
})

async function signIn(seconds = 2) {
  fireEvent.press(screen.getByTestId('button.facebookLogin'))
  const box = screen.getByTestId('tosModal.checkbox')
  if (!box.props.accessibilityState?.checked) fireEvent.press(box)
  fireEvent.press(screen.getByTestId('tosModal.acceptButton'))
  await act(() => jest.advanceTimersByTimeAsync(seconds * 1000))
}
const refusal = answerWith(400, { code: 'REGISTRATION_METHOD_DISABLED' })

test.each<[string, number, () => unknown]>([
  ['who cancel the Facebook login see no alert', 0, () => (dev.signIn.next = 'cancel')],
  ['see an alert if the Facebook login fails', 1, () => (dev.signIn.next = 'fail')],
  [
    'see an alert if Facebook returns no token',
    1,
    () => jest.spyOn(facebook, 'login').mockResolvedValue({ isCancelled: false, token: null }),
  ],
  ['see an alert if Facebook never answers', 1, () => jest.spyOn(facebook, 'login').mockReturnValue(new Promise(() => {}))],
])('customers %s, and can try again', async (_, alerts, happen) => {
  const fetch = serve({})
  happen()
  await signIn(200)
  expect(handleLoginFailed).toHaveBeenCalledTimes(alerts)
  expect(fetch).not.toHaveBeenCalled()
  expect(screen.getByTestId('button.facebookLogin').props.accessibilityState).toMatchObject({ disabled: false })
})

test('an earlier Facebook login is used again', async () => {
  const ask = jest.spyOn(facebook, 'login')
  dev.signIn.facebook = 'earlier'
  const fetch = serve({ '/fb-authenticate/': answerWith(503) })
  await signIn()
  serve({ '/fb-authenticate/': refusal })
  await signIn()
  expect(JSON.stringify(fetch.mock.calls)).toContain('earlier')
  expect(ask).not.toHaveBeenCalled()
  await signIn()
  expect(ask).toHaveBeenCalledTimes(1)
  expect(handleLoginFailed.mock.calls.map(([, provider]) => provider)).toEqual(['facebook', 'facebook', 'facebook'])
})
