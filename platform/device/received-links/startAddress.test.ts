import { addressWithoutLink, linkInAddress } from './startAddress'

const page = 'http://localhost:8081'

test.each([
  ['/?data=eyJ9', '/?data=eyJ9', '/'],
  ['/app?a=1&invite_code=MILA77', '/app?a=1&invite_code=MILA77', '/app?a=1'],
  ['/#/start?data=eyJ9&b=2', '/#/start?data=eyJ9&b=2', '/#/start?b=2'],
  ['/?components', null, '/?components'],
  ['/?data=', null, '/?data='],
])('finds and removes the link in the page address %s', (address, link, rest) => {
  expect(linkInAddress(page + address, 'dorva.app.example')).toBe(link && `https://dorva.app.example${link}`)
  expect(addressWithoutLink(page + address)).toBe(page + rest)
})
