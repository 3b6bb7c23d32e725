import { URL as PhoneUrl } from 'expo/src/winter/url'

const BrowserUrl = URL

/** Runs tests with both URL parsers: the one built into browsers, and the package that phones use. */
export function withBothParsers(tests: () => void) {
  describe.each([
    ['browsers', BrowserUrl],
    ['phones', PhoneUrl as typeof URL],
  ])('as %s read addresses', (_, Parser) => {
    beforeAll(() => {
      globalThis.URL = Parser
    })
    afterAll(() => {
      globalThis.URL = BrowserUrl
    })
    tests()
  })
}
