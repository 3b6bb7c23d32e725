/*
 * Tests useFacebookPosting with a fake share dialog and a fake server that keeps a balance of
 * points. The helper post publishes once and plays back the given responses to the reports. A
 * response can fail and still add points, which is how a lost response is imitated. The tests then
 * look at the hook's state, the alerts and the number of posts and reports.
 */
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { useFacebookPosting } from './facebookPosting'

/**
 * Moves the fake clock on by two seconds inside act, so that waiting code and the state updates
 * after it can finish.
 */
const wait = () => act(async () => void (await jest.advanceTimersByTimeAsync(2000)))

/** Lets the customer publish a post. `reports` are the server's responses to the reports about it, and the points it adds. */
async function post(...reports: { status: number; body?: object; points: number }[]) {
  dev.reset()
  jest.useFakeTimers()
  loadTexts()
  let points = 12
  // A copy, because each report takes its response off the front of the list.
  const sent = [...reports]
  // The balance is read anew for each request, so the hook sees points that were added in the
  // meantime.
  const fetch = serve({
    '/customer-relationships/client/': () => answerWith(200, { points })(),
    '/facebook-posting/': () => {
      const { status, body, points: gained } = sent.shift()!
      // Added whatever the status is. With a 502 and 10 points, the balance goes from 12 to 22
      // although the app gets an error.
      points += gained
      return answerWith(status, body)()
    },
  })
  const ShareDialog = { canShow: async () => true, show: jest.fn(async () => ({ isCancelled: false, postId: 'POST1' })) }
  startStore({ 'tarvik.loyalty': { reducer }, 'tarvik.facebook': { ShareDialog } })
  registerResources()
  const close = jest.fn()
  const { result } = renderHook(() => useFacebookPosting({ coupon: 9 }, undefined, close), {
    wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider>,
  })
  act(() => result.current.start())
  await wait()
  return {
    result,
    close,
    posts: ShareDialog.show,
    // Requests for the balance go through the same fetch, so they have to be left out of the
    // count.
    countReports: () => fetch.mock.calls.filter(([url]) => url.includes('/facebook-posting/')).length,
  }
}

test('if the report about a published Facebook post is lost, customers can send it again without posting twice', async () => {
  const { result, close, posts, countReports } = await post(
    { status: 503, points: 0 },
    { status: 200, body: { success: true }, points: 10 },
  )
  // The balance stayed at 12, so the report counts as failed and the dialog offers the post again.
  expect(result.current.state).toBe('idle')
  await act(async () => dev.alert.press('TRY AGAIN'))
  await wait()
  expect(result.current.state).toBe('done')
  // The second attempt reuses the stored report, so the share dialog isn't shown again.
  expect(posts).toHaveBeenCalledTimes(1)
  expect(countReports()).toBe(2)
  expect(close).not.toHaveBeenCalled()
})

// The balance rises from 12 to 22 despite the 502, which proves that the report arrived. No second
// report is needed.
test('if only the response to the report about a Facebook post is lost, customers still read that they have the points', async () => {
  const { result, countReports } = await post({ status: 502, points: 10 })
  expect(result.current.state).toBe('done')
  expect(countReports()).toBe(1)
})

test("if the server doesn't accept a Facebook post, the dialog closes after the message", async () => {
  // The request succeeds, but the body refuses the post and no points are added. The alert's
  // button then closes the dialog instead of offering another try.
  const { close } = await post({ status: 200, body: { success: false }, points: 0 })
  await act(async () => dev.alert.press('OK'))
  expect(close).toHaveBeenCalledTimes(1)
})
