import { parseDynamicLinkPayload } from './parseDynamicLinkPayload'

const link = 'https://dorva.example/app'
const payload = { open_type: 'app_screen', props: { title: 'Kaffee für 2 €?>' } }
const text = JSON.stringify(payload)
const packed = Buffer.from(text).toString('base64')

test.each([
  ['a link can contain its data as JSON', `${link}?data=${encodeURIComponent(text)}`],
  ['a link can contain its data in Base64', `${link}?data=${encodeURIComponent(packed)}`],
  ['a link can contain its data in Base64 with an unescaped "+"', `${link}?data=${packed}`],
  ['a link can contain its data after the "#"', `${link}#/start?data=${encodeURIComponent(text)}`],
  [
    'if a link contains data before and after the "#", only the data before it counts',
    `${link}?data=${encodeURIComponent(packed)}#/start?data=e30=`,
  ],
])('%s', (_, address) => expect(parseDynamicLinkPayload(address)).toEqual(payload))

test.each([
  ['an empty string', ''],
  ["a string that isn't an address", 'no address'],
  ['an address without a query', link],
  ['a link whose data is only a word', `${link}?data=true`],
  ['a link whose data is a number', `${link}?data=5`],
  ['a link whose data is a list', `${link}?data=[1]`],
  ['a link whose data is a string', `${link}?data="text"`],
  ['a link whose data contains a single per cent sign', `${link}?data={"a":"100%25"}`],
  ['a link whose data is cut off', `${link}?data={"token":"secret"`],
])('%s counts as a link without data', (_, address) => {
  const log = jest.spyOn(console, 'log').mockImplementation()
  expect(parseDynamicLinkPayload(address)).toBeNull()
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret')
})
