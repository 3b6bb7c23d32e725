import { Share } from 'react-native'
import { share } from './index.native'

test("an email has the content's subject, which Android reads from the title", async () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  const open = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' })
  await share({ subject: 'Join Dorva', title: '', message: 'Use my code.' })
  expect(open).toHaveBeenCalledWith({ title: 'Join Dorva', message: 'Use my code.' }, expect.anything())
})
