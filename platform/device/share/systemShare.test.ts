import { Share } from 'react-native'
import { type ShareContent, share } from './index.native'

const { share: shareInBrowser } = jest.requireActual<typeof import('.')>('./index.ts')

test("an email has the content's subject, which Android reads from the title", async () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  const open = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' })
  await share({ subject: 'Join Dorva', title: '', message: 'Use my code.' })
  expect(open).toHaveBeenCalledWith({ title: 'Join Dorva', message: 'Use my code.' }, expect.anything())
})

const address = 'https://dorva.example/gift/1'
const picture = 'data:image/png;base64,AA'
const contents: [string, ShareContent, ShareContent][] = [
  [
    'a text contains the address, because many apps only paste the text',
    { message: 'A gift', url: address },
    { message: `A gift ${address}` },
  ],
  [
    'a text that already contains the address stays as it is',
    { message: `${address}!`, url: address },
    { message: `${address}!` },
  ],
  ['an address without a text is shared as an address', { url: address }, { url: address }],
  ['a picture is shared beside the text', { message: 'Look', url: picture }, { message: 'Look', url: picture }],
]

test.each(contents)('on iPhones, %s', async (_, content, shared) => {
  globalThis.devDevice = { platform: { os: 'ios' } }
  const open = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' })
  await share(content)
  expect(open).toHaveBeenLastCalledWith(shared, expect.anything())
})

test.each(contents)('in browsers, %s', async (_, content, { message, url }) => {
  const open = jest.fn()
  Object.defineProperty(globalThis, 'navigator', { value: { share: open }, configurable: true })
  await shareInBrowser(content)
  expect(open).toHaveBeenCalledWith({ text: message, url })
})
