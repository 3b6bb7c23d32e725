import { addressWithoutLink, linkInAddress } from './startAddress'

const page = 'http://localhost:8081'

test.each([
  ['a link that has opened the app is removed from the page URL', '/?data=eyJ9', '/?data=eyJ9', '/'],
  [
    'an invitation code is removed from the page URL, but other parameters stay',
    '/app?a=1&invite_code=MILA77',
    '/app?a=1&invite_code=MILA77',
    '/app?a=1',
  ],
  [
    'the parameter "data" after "#" is removed from the page URL',
    '/#/start?data=eyJ9&b=2',
    '/#/start?data=eyJ9&b=2',
    '/#/start?b=2',
  ],
  ['a page URL with only unknown parameters contains no link', '/?components', null, '/?components'],
  ['a page URL with an empty parameter "data" contains no link', '/?data=', null, '/?data='],
])('%s', (_, address, link, rest) => {
  expect(linkInAddress(page + address, 'dorva.app.example')).toBe(link && `https://dorva.app.example${link}`)
  expect(addressWithoutLink(page + address)).toBe(page + rest)
})
