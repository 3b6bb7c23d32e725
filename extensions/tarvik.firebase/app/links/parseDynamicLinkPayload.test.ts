import { parseDynamicLinkPayload } from './parseDynamicLinkPayload'

const link = 'https://dorva.example/app'
const payload = { open_type: 'app_screen', props: { title: 'Kaffee für 2 €?>' } }
const text = JSON.stringify(payload)
const packed = Buffer.from(text).toString('base64')

test.each([
  ['a text', `${link}?data=${encodeURIComponent(text)}`],
  ['a packed text', `${link}?data=${encodeURIComponent(packed)}`],
  ['a packed text with its "+" as it is', `${link}?data=${packed}`],
  ['a text in the fragment', `${link}#/start?data=${encodeURIComponent(text)}`],
  ['the query before the fragment', `${link}?data=${encodeURIComponent(packed)}#/start?data=e30=`],
])('the payload is read from %s', (_, address) => expect(parseDynamicLinkPayload(address)).toEqual(payload))

test.each([
  ['', 'no link'],
  ['no address', 'no address'],
  [link, 'no data'],
  [`${link}?data=true`, 'a bare word'],
  [`${link}?data=5`, 'a number'],
  [`${link}?data=[1]`, 'a list'],
  [`${link}?data="text"`, 'a text'],
  [`${link}?data={"a":"100%25"}`, 'a broken escape'],
  [`${link}?data={"token":"secret"`, 'half a record'],
])('%s has no payload: %s', address => {
  const log = jest.spyOn(console, 'log').mockImplementation()
  expect(parseDynamicLinkPayload(address)).toBeNull()
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret')
})
