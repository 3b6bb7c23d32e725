/*
 * Tests the texts of the congratulations dialog and what follows when it closes. The text tests
 * call congratulation directly with sample responses. The follow-up tests run useFollowUp against
 * a fake server and a store, then read the names of the queued dialogs and count the calls of
 * onCongratsDone. Their common setup is in open, which returns after the server's suggestions had
 * a chance to arrive.
 */
import { facebook } from '@app/device/sign-in-facebook'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, neverAnswer, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import type { EventAnswer } from '../records'
import { congratulation } from './congratsTexts'
import { useFollowUp } from './useFollowUp'

// The expectations below are real English sentences, so the texts must be loaded before the first
// test.
beforeAll(loadTexts)

const shop = { value: 7, title: 'Dorva Mitte' }
const none = 'Unfortunately we were not able to award any Points for your action'

// Each row holds the test's name, the server's response, the expected title and the expected
// paragraphs. In the last row, y comes after x, so 'two' is shown before 'one', and the empty
// message of z adds no blank paragraph. The achievement row has 0 points but still congratulates,
// because an achievement counts as something earned.
test.each<[string, EventAnswer, string, string[]]>([
  [
    'the congratulations dialog shows how many points the customer has earned',
    { loyalty_points: 5 },
    'Congratulations',
    ['You collected 5 Points'],
  ],
  [
    'the congratulations dialog tells the customer if they have earned nothing',
    { loyalty_points: 0, shop_points: 0 },
    'Attention',
    [none],
  ],
  [
    'the congratulations dialog congratulates on an achievement without points',
    { achievements: [{}] },
    'Congratulations',
    ['You collected 0 Points'],
  ],
  [
    'after a stamp, the congratulations dialog says that the stamp coupon was redeemed',
    { point_pool: { type: 'SC' }, point_pool_points: 1 },
    'Coupon redeemed',
    ['Congratulations. You have successfully redeemed a stamp coupon.'],
  ],
  [
    'the congratulations dialog shows what kind of points the customer has earned',
    { point_pool: { type: 'GN', name: 'Brunch' }, point_pool_points: 3 },
    'Congratulations',
    ['You have collected 3 Points at Brunch!'],
  ],
  [
    "the congratulations dialog lists a shop's own points first",
    { shop_points: 4, loyalty_points: 2 },
    'Congratulations',
    ['You have successfully collected 4 Dorva Mitte Points!', 'And you also collected 2 Points!'],
  ],
  [
    "the congratulations dialog shows the server's messages, latest first",
    { loyalty_points: 1, actions: { a: { x: { message: 'one' }, y: { message: 'two' } }, b: { z: { message: '' } } } },
    'Congratulations',
    ['You collected 1 Point', 'two\n\none'],
  ],
])('%s', (_, answer, title, texts) => {
  expect(congratulation(answer, shop)).toEqual({ title, texts })
})

test("the congratulations dialog shows a notification's texts only if the notification has both a title and a message", () => {
  expect(congratulation(undefined, null, { notificationTitle: 'Hi', notificationMessage: 'there' })).toEqual({
    title: 'Hi',
    texts: ['there'],
  })
  // A message of one space counts as empty, so the notification's title is dropped as well.
  // Without a response, only the general title remains.
  expect(congratulation(undefined, null, { notificationTitle: 'Hi', notificationMessage: ' ' })).toEqual({
    title: 'Congratulations',
    texts: [],
  })
})

/**
 * Renders the hook as the open dialog would. `offered` lists the keys of the server's suggestions
 * in order, and `answer` can replace the whole response, for example with one that never comes.
 */
async function open(offered: string[], answer: Server[string] = answerWith(200, { actions: offered.map(key => ({ key })) })) {
  serve({ 'available-actions': answer })
  const store = startStore()
  // With the archive enabled, the receipt dialog is expected in the queue after any suggestion.
  store.setSettings({ receipt: { enable_receipt_archive: true } })
  const onCongratsDone = jest.fn()
  const props = { locationIdentifier: { rksv_bon_id: '3' }, shop, onCongratsDone }
  const hook = renderHook(() => useFollowUp(props, jest.fn()), {
    wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider>,
  })
  // Lets pending promises settle inside act, so the suggestions are in the hook's state before a
  // test presses the button.
  await act(async () => undefined)
  const queue = () => store.getState()['tarvik.vrelmont'].modalQueue.queue.map((item: any) => item.componentName)
  return { ...hook, queue, onCongratsDone }
}

// The columns are the name, the offered suggestions, the dialogs expected in the queue and the
// expected calls of onCongratsDone. Of two suggestions, only the first opens. The count is 0 if a
// suggestion's dialog opens, and 1 if just the receipt dialog does.
test.each([
  ["the server's first suggestion", ['FACEBOOK_POSTING', 'LOCATION_RATING'], ['FacebookPostingModal', 'ReceiptArchiveModal'], 0],
  ['the rating of the shop', ['LOCATION_RATING'], ['RatingInlineView', 'ReceiptArchiveModal'], 0],
  ['the receipt dialog', [], ['ReceiptArchiveModal'], 1],
])("a double tap in the congratulations dialog doesn't open %s twice", async (_, offered, opened, ends) => {
  const { result, queue, onCongratsDone, unmount } = await open(offered)
  // Both presses happen in one act, so there is no new render between them and the second calls
  // the same onNext. A guard that waited for new state would miss it.
  act(() => {
    result.current.onNext()
    result.current.onNext()
  })
  // Closing the dialog after a press must not add a dialog or another call of onCongratsDone.
  unmount()
  expect(queue()).toEqual(opened)
  expect(onCongratsDone).toHaveBeenCalledTimes(ends)
})

test('a build without Facebook never suggests a post on Facebook', async () => {
  // The server still offers the post here, so it is the app that has to leave it out.
  jest.replaceProperty(facebook, 'isAvailable', false)
  const { result, queue, onCongratsDone } = await open(['FACEBOOK_POSTING'])
  act(() => result.current.onNext())
  expect(queue()).toEqual(['ReceiptArchiveModal'])
  expect(onCongratsDone).toHaveBeenCalledTimes(1)
  jest.restoreAllMocks()
})

test('onCongratsDone is also called if the dialog closes without a press on its button', async () => {
  const { unmount, queue, onCongratsDone } = await open(['FACEBOOK_POSTING'])
  unmount()
  expect(queue()).toEqual([])
  expect(onCongratsDone).toHaveBeenCalledTimes(1)
})

test("on a bad connection, customers don't have to wait long until they can close the dialog", async () => {
  // Must come before open, so that the hook's time limit is set on the fake clock.
  jest.useFakeTimers()
  const { result } = await open([], neverAnswer)
  expect(result.current.isAsking).toBe(true)
  await act(async () => void (await jest.advanceTimersByTimeAsync(3000)))
  expect(result.current.isAsking).toBe(false)
  jest.useRealTimers()
})
