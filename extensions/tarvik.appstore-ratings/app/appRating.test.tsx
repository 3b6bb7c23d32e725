import { act, fireEvent, render, screen } from '@testing-library/react-native'
import * as container from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { getModalQueue } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { triggerAppReviewPrompt } from './appRating'
import { RatingPicker } from './RatingPicker'

const isAsked = () => getModalQueue(getStore().getState()).queue.length > 0

test('customers who have opened another page in the meantime are not asked for a rating', async () => {
  startStore()
  const show = (key: string) => jest.spyOn(container, 'getCurrentRoute').mockReturnValue({ key, name: 'Reward' })
  serve({ '/app-ratings/status/': answerWith(200, { quota_reached: false }) })
  show('home')
  const prompt = triggerAppReviewPrompt()
  show('reward')
  await prompt
  expect(isAsked()).toBe(false)
  await triggerAppReviewPrompt()
  expect(isAsked()).toBe(true)
})

test.each([
  ['whether they like the app', () => undefined, { type: 'skipped_internal_feedback' }],
  ['for feedback', () => fireEvent.press(screen.getByTestId('button.decline')), { type: 'internal_feedback', comment: '' }],
])('customers who close the question %s with the back button are not asked again', async (_, goOn, sent) => {
  startStore()
  const fetch = serve({ '/app-ratings/status/': answerWith(200, { quota_reached: false }) })
  render(
    <Provider store={getStore()}>
      <RatingPicker closeModal={jest.fn()} locationIdentifier={{ fetched_bounty_id: 9 }} />
    </Provider>,
  )
  goOn()
  await act(async () => screen.unmount())
  const [[, request] = []] = fetch.mock.calls as unknown as [string, { body: string }][]
  expect(JSON.parse(request!.body)).toEqual({ ...sent, fetched_bounty_id: 9 })
  await triggerAppReviewPrompt()
  expect(isAsked()).toBe(false)
})
