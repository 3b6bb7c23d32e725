import * as container from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { getModalQueue } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { triggerAppReviewPrompt } from './appRating'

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
