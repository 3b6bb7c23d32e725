import { dev } from '@app/device/dev'
import { answerWith } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { redeemWhenOnline } from './redeemWhenOnline'

test("if the connection breaks, a friend's code is redeemed once it is back", async () => {
  jest.useFakeTimers()
  startStore()
  const accepted = (await answerWith(200, { success: true })()) as unknown as Response
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError()).mockResolvedValueOnce(accepted)
  const redeemed = redeemWhenOnline('MILA77')
  dev.network.set({ isConnected: false })
  await jest.advanceTimersByTimeAsync(60_000)
  expect(fetch).toHaveBeenCalledTimes(1)
  dev.network.set({ isConnected: true })
  expect(await redeemed).toEqual({ success: true })
  jest.useRealTimers()
})
