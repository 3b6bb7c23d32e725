import { withBothParsers } from '../../../test/parsers'
import { mapAddress, outsideAddress, pageAddress, safeUrl, webAddress, withHttps } from './addresses'

withBothParsers(() => {
  test.each([
    ['a web page', 'https://dorva.example/a?b=c#d'],
    ['a web page without https', 'HTTP://dorva.example'],
    ['an email address', 'mailto:hallo@dorva.example'],
    ['a phone number', 'tel:+436601000000'],
    ['a text message', 'sms:+436601000000?body=Hi'],
    ['a place on the map', 'geo:48.2,16.37?q=Summer Fest'],
    ["an app in the iPhone's app store", 'itms-apps://apps.example/id1'],
    ["an app in Android's app store", 'market://details?id=example.dorva.app'],
  ])('a link to %s may be opened', (_, url) => expect(safeUrl(url)).toBe(url))

  test.each([
    ['a script', 'javascript:alert(1)'],
    ['a script in capital letters', 'JavaScript:alert(1)'],
    ['a script after a space', ' javascript:alert(1)'],
    ['a script after a control character', '\u0001javascript:alert(1)'],
    ['a script with a line break in "javascript:"', 'java\nscript:alert(1)'],
    ['a script with a tab in "javascript:"', 'java\tscript:alert(1)'],
    ['a script after a no-break space', '\u00a0javascript:alert(1)'],
    ['a Visual Basic script', 'vbscript:msgbox(1)'],
    ['a "data:" address with HTML', 'data:text/html,<script>alert(1)</script>'],
    ['a file of the app', 'file:///data/data/example.dorva.app/databases/RKStorage'],
    ["the phone's contacts", 'content://com.android.contacts/contacts/1'],
    ['a file that a web page has created', 'blob:https://dorva.example/1'],
    ['a screen of another app', 'intent://scan/#Intent;scheme=zxing;end'],
    ['a web address without a domain', 'https:'],
    ['a web address without a colon', 'https//dorva.example'],
    ['a web address with a placeholder such as {{port}}', 'https://dorva.example:{{port}}/'],
    ['only a #fragment', '#unten'],
    ['a path without a domain', '/karte'],
    ['a number', '3.50'],
    ['two words', 'siehe unten'],
    ['an email address without a full domain', 'a@b'],
    ['a hyphen', '-'],
    ['an empty string', ''],
  ])('a link opens nothing if its address is %s', (_, url) => {
    expect(safeUrl(url)).toBeNull()
    expect(safeUrl(url, true)).toBeNull()
  })

  test.each([
    ['a domain opens its website', 'www.dorva.example', 'https://www.dorva.example'],
    ['a domain with a path opens that page', ' dorva.example/karte?a=b@c#d ', 'https://dorva.example/karte?a=b@c#d'],
    ['a domain after // opens its website', '//dorva.example/', 'https://dorva.example/'],
    ['its port is kept', 'dorva.example:8443/karte', 'https://dorva.example:8443/karte'],
    ['a domain with an umlaut opens its website', 'bäckerei.example', 'https://bäckerei.example'],
    ['an email address opens the email app', 'hallo@dorva.example', 'mailto:hallo@dorva.example'],
    ['an email address keeps its subject', 'hallo@dorva.example?subject=Hi', 'mailto:hallo@dorva.example?subject=Hi'],
  ])('if a link lacks "https:" or "mailto:", %s', (_, text, address) => {
    expect(safeUrl(text)).toBe(address)
    expect(safeUrl(text, true)).toBe(address)
  })

  test.each([
    [
      'http becomes https, except in parameters',
      'http://www.dorva.example/a?b=http://c.example',
      'https://www.dorva.example/a?b=http://c.example',
    ],
    ['HTTP in capital letters becomes https', 'HTTP://dorva.example:8080', 'https://dorva.example:8080'],
    ["an address on the developer's computer keeps http", 'http://localhost:8081/a.b', 'http://localhost:8081/a.b'],
    ['an address in the local network keeps http', 'http://192.168.0.7/karte.html', 'http://192.168.0.7/karte.html'],
    ['an https address stays as it is', 'https://dorva.example', 'https://dorva.example'],
    ['a picture in a "data:" address stays as it is', 'data:image/png;base64,AA', 'data:image/png;base64,AA'],
    ['an address that begins with // gets https', '\n //dorva.example/a.jpg ', 'https://dorva.example/a.jpg'],
  ])('%s', (_, url, address) => expect(withHttps(url)).toBe(address))

  test.each([
    ['a backslash counts as a slash', 'https://dorva.example\\@stranger.example/', 'https://dorva.example/@stranger.example/'],
    [
      '"https:\\\\" counts as "https://"',
      'https:\\\\dorva.example\\@stranger.example',
      'https://dorva.example/@stranger.example',
    ],
    [
      'missing slashes after "https:" are added',
      'https:dorva.example@stranger.example',
      'https://dorva.example@stranger.example/',
    ],
    ['a hash sign ends the domain', 'https://dorva.example#@stranger.example/', 'https://dorva.example/#@stranger.example/'],
    [
      'umlauts and spaces are encoded',
      'https://bäckerei.example/Brot & Käse',
      'https://xn--bckerei-5wa.example/Brot%20&%20K%C3%A4se',
    ],
    ['"http:\\\\" becomes "https://"', 'http:\\\\dorva.example', 'https://dorva.example/'],
    ['http becomes https', 'http://dorva.example', 'https://dorva.example/'],
    ["a page on the developer's computer keeps http", 'http://localhost:8081/a.b', 'http://localhost:8081/a.b'],
    [
      'a character that only looks like a slash is encoded',
      'https://dorva.example／@stranger.example/',
      'https://dorva.example%EF%BC%8F@stranger.example/',
    ],
  ])('when a page opens inside the app, %s', (_, text, address) => expect(pageAddress(text)).toBe(address))

  test.each([
    ['a script', 'javascript:alert(1)//https://dorva.example'],
    ['a "data:" address with HTML', 'data:text/html,Hi'],
    ['a blank page', 'about:blank'],
    ['a domain without https', 'dorva.example'],
    ['an empty address', ''],
    ['a missing address', undefined],
  ])("the app doesn't load %s", (_, text) => expect(pageAddress(text)).toBe(''))

  test('a web address may keep http if it opens outside the app', () => {
    expect(webAddress('http:\\\\dorva.example')).toBe('http://dorva.example/')
  })

  test.each([
    ['a backslash counts as a slash', 'https://dorva.example\\@stranger.example/', 'https://dorva.example/@stranger.example/'],
    ['http stays http', 'http://dorva.example', 'http://dorva.example/'],
    ['an email keeps its subject', 'mailto:hallo@dorva.example?subject=Hallo du', 'mailto:hallo@dorva.example?subject=Hallo du'],
    ['a place on the map keeps its name', 'geo:48.2,16.37?q=Summer Fest', 'geo:48.2,16.37?q=Summer Fest'],
    ['a phone number loses its spaces and the (0)', 'tel:+43 (0) 1 555 01 00', 'tel:+4315550100'],
    ['a phone number keeps an extension such as ";ext=12"', 'tel:+43%20(0)1/555-0100;ext=12', 'tel:+4315550100;ext=12'],
    ['a phone number without a country code keeps its 0', 'TEL:(01) 555 01 00', 'TEL:015550100'],
  ])('when a link opens outside the app, %s', (_, text, address) => expect(outsideAddress(text)).toBe(address))

  test('a script is never opened outside the app', () => expect(outsideAddress('javascript:alert(1)')).toBeNull())

  test('only links from the settings can have an unusual scheme, such as "whatsapp:"', () => {
    expect(safeUrl('whatsapp://send?text=Hi')).toBeNull()
    expect(safeUrl('whatsapp://send?text=Hi', true)).toBe('whatsapp://send?text=Hi')
  })
})

const position = { latitude: 48.2, longitude: 16.37 }

test("a place's address can't add parameters to a map link, and stays readable in the map app, even with a line break", () => {
  const place = { ...position, address: 'Café A & B,\n100 % #1' }
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?ll=48.2,16.37&q=Café A %26 B, 100 %25 %231')
  expect(mapAddress.android(place)).toBe('geo:48.2,16.37?q=Café A %26 B, 100 %25 %231')
})

test('directions to a place whose position is unknown search for its address', () => {
  const place = { address: 'Ring 1, Graz', name: 'Jazz' }
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?q=Ring 1, Graz')
  expect(mapAddress.android(place)).toBe('geo:0,0?q=Ring 1, Graz')
  expect(mapAddress.web(place)).toBe('https://www.openstreetmap.org/search?query=Ring 1, Graz')
})

test('directions to a place without an address lead to its position, which only has its name on iPhones', () => {
  const place = { ...position, address: '', name: 'Jazz' }
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?ll=48.2,16.37&q=Jazz')
  expect(mapAddress.android(place)).toBe('geo:48.2,16.37?q=48.2,16.37')
})
