import { URL as PhoneUrl } from 'expo/src/winter/url'

const BrowserUrl = URL

/** Runs tests with both URL parsers: the one built into browsers, and the package that phones use. */
export function withBothParsers(tests: () => void) {
  describe.each([
    ['in browsers', BrowserUrl],
    ['on phones', PhoneUrl as typeof URL],
  ])('%s', (_, Parser) => {
    beforeAll(() => {
      globalThis.URL = Parser
    })
    afterAll(() => {
      globalThis.URL = BrowserUrl
    })
    tests()
  })
}
