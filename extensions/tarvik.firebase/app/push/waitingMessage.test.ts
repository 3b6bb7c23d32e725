import { waitingMessage } from './waitingMessage'

test("a push message that was tapped more than an hour ago doesn't open, even if the app has started without a connection since", async () => {
  jest.useFakeTimers()
  await waitingMessage.store({ open_type: 'message_details' })
  for (const isWaiting of [true, false]) {
    jest.setSystemTime(Date.now() + 40 * 60_000)
    const payload = await waitingMessage.read()
    expect(Boolean(payload)).toBe(isWaiting)
    if (payload) await waitingMessage.store(payload)
  }
})
