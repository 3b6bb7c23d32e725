import { URL as PhoneUrl } from 'expo/src/winter/url'

const BrowserUrl = URL

/** Runs tests with both URL parsers: browsers have their own, phones use a package. */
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
