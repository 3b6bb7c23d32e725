import { openURL } from 'expo-linking'
import { openUrl } from './index.native'

jest.mock('expo-linking', () => ({ openURL: jest.fn() }))

test.each([
  ['an iPad that cannot call reports a failure', true, 10, false],
  ['a customer who cancels a call on an iPad gets no error message', true, 2000, true],
  ['a customer who cancels a call on an iPhone gets no error message', false, 10, true],
])('%s', async (_, tablet, ms, isOpen) => {
  jest.useFakeTimers()
  globalThis.devDevice = { platform: { os: 'ios', tablet } }
  jest.mocked(openURL).mockReturnValue(new Promise((_, reject) => setTimeout(reject, ms)))
  const answer = openUrl('tel:+436601000000')
  await jest.advanceTimersByTimeAsync(ms)
  expect(await answer).toBe(isOpen)
})

test("iPhones get email links without spaces and umlauts, which they couldn't open", async () => {
  globalThis.devDevice = { platform: { os: 'ios' } }
  jest.mocked(openURL).mockResolvedValue(true)
  await openUrl('mailto:hallo@dorva.example?subject=Frage%20zur Prämie')
  expect(openURL).toHaveBeenLastCalledWith('mailto:hallo@dorva.example?subject=Frage%20zur%20Pr%C3%A4mie')
})
