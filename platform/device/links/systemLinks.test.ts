import { dev } from '@app/device/dev'
import { openURL } from 'expo-linking'
import { openUrl } from './index.native'

jest.mock('expo-linking', () => ({ openURL: jest.fn() }))

beforeEach(() => dev.reset())

test.each([
  ['on an iPad that cannot call, the number appears', true, 10, '+436601000000'],
  ['a customer who cancels a call on an iPad gets no message', true, 2000, undefined],
  ['a customer who cancels a call on an iPhone gets no message', false, 10, undefined],
])('%s', async (_, tablet, ms, shown) => {
  jest.useFakeTimers()
  globalThis.devDevice = { platform: { os: 'ios', tablet } }
  jest.mocked(openURL).mockReturnValue(new Promise((_, reject) => setTimeout(reject, ms)))
  const answer = openUrl('tel:+43%20660%201000000')
  await jest.advanceTimersByTimeAsync(ms)
  expect(await answer).toBe(true)
  expect(dev.alert.shown?.title).toBe(shown)
})

test.each([
  ['an email address appears', 'mailto:hallo@dorva.example?subject=Hi', 'hallo@dorva.example'],
  ["a map's address doesn't appear", 'geo:48.2,16.37', undefined],
])('if no app can open it, %s', async (_, url, shown) => {
  jest.mocked(openURL).mockRejectedValue(new Error('No app'))
  expect(await openUrl(url)).toBe(Boolean(shown))
  expect(dev.alert.shown?.title).toBe(shown)
})

test("iPhones get email links without spaces and umlauts, which they couldn't open", async () => {
  globalThis.devDevice = { platform: { os: 'ios' } }
  jest.mocked(openURL).mockResolvedValue(true)
  await openUrl('mailto:hallo@dorva.example?subject=Frage%20zur Prämie')
  expect(openURL).toHaveBeenLastCalledWith('mailto:hallo@dorva.example?subject=Frage%20zur%20Pr%C3%A4mie')
})
