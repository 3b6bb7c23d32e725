import { dev } from '@app/device/dev'
import { openOrShow } from './openOrShow'

test.each([
  ['an email address appears', 'mailto:hallo@dorva.example?subject=Hi', 'hallo@dorva.example'],
  ['a phone number appears', 'tel:+43%20660%201000000', '+436601000000'],
  ["a map's address doesn't appear", 'geo:48.2,16.37', undefined],
])('if no app can open it, %s', async (_, url, shown) => {
  dev.links.fail = true
  await openOrShow(url)
  expect(dev.alert.shown?.title).toBe(shown)
  dev.reset()
})
