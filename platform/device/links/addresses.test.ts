import { withBothParsers } from '../../../test/parsers'
import { mapAddress, outsideAddress, pageAddress, safeUrl, webAddress, withHttps } from './addresses'

withBothParsers(() => {
  test.each([
    'https://dorva.example/a?b=c#d',
    'HTTP://dorva.example',
    'mailto:hallo@dorva.example',
    'tel:+436601000000',
    'sms:+436601000000?body=Hi',
    'geo:48.2,16.37?q=Summer Fest',
    'itms-apps://apps.example/id1',
    'market://details?id=example.dorva.app',
  ])('a link to %s may be opened', url => expect(safeUrl(url)).toBe(url))

  const hostile = [
    'javascript:alert(1)',
    'JavaScript:alert(1)',
    ' javascript:alert(1)',
    '\u0001javascript:alert(1)',
    'java\nscript:alert(1)',
    'java\tscript:alert(1)',
    '\u00a0javascript:alert(1)',
    'vbscript:msgbox(1)',
    'data:text/html,<script>alert(1)</script>',
    'file:///data/data/example.dorva.app/databases/RKStorage',
    'content://com.android.contacts/contacts/1',
    'blob:https://dorva.example/1',
    'intent://scan/#Intent;scheme=zxing;end',
    'https:',
    'https//dorva.example',
    'https://dorva.example:{{port}}/',
    '#unten',
    '/karte',
    '3.50',
    'siehe unten',
    'a@b',
    '-',
    '',
  ]
  test.each(hostile)('a link to %j is never opened, even if it comes from the settings', url => {
    expect(safeUrl(url)).toBeNull()
    expect(safeUrl(url, true)).toBeNull()
  })

  test.each([
    ['www.dorva.example', 'https://www.dorva.example'],
    [' dorva.example/karte?a=b@c#d ', 'https://dorva.example/karte?a=b@c#d'],
    ['//dorva.example/', 'https://dorva.example/'],
    ['dorva.example:8443/karte', 'https://dorva.example:8443/karte'],
    ['bäckerei.example', 'https://bäckerei.example'],
    ['hallo@dorva.example', 'mailto:hallo@dorva.example'],
    ['hallo@dorva.example?subject=Hi', 'mailto:hallo@dorva.example?subject=Hi'],
  ])('the incomplete address %j is completed to %s', (text, address) => {
    expect(safeUrl(text)).toBe(address)
    expect(safeUrl(text, true)).toBe(address)
  })

  test.each([
    ['http://www.dorva.example/a?b=http://c.example', 'https://www.dorva.example/a?b=http://c.example'],
    ['HTTP://dorva.example:8080', 'https://dorva.example:8080'],
    ['http://localhost:8081/a.b', 'http://localhost:8081/a.b'],
    ['http://192.168.0.7/karte.html', 'http://192.168.0.7/karte.html'],
    ['https://dorva.example', 'https://dorva.example'],
    ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
    ['\n //dorva.example/a.jpg ', 'https://dorva.example/a.jpg'],
  ])('withHttps changes %j to %s', (url, address) => expect(withHttps(url)).toBe(address))

  test.each([
    ['https://dorva.example\\@stranger.example/', 'https://dorva.example/@stranger.example/'],
    ['https:\\\\dorva.example\\@stranger.example', 'https://dorva.example/@stranger.example'],
    ['https:dorva.example@stranger.example', 'https://dorva.example@stranger.example/'],
    ['https://dorva.example#@stranger.example/', 'https://dorva.example/#@stranger.example/'],
    ['https://bäckerei.example/Brot & Käse', 'https://xn--bckerei-5wa.example/Brot%20&%20K%C3%A4se'],
    ['http:\\\\dorva.example', 'https://dorva.example/'],
    ['http://dorva.example', 'https://dorva.example/'],
    ['http://localhost:8081/a.b', 'http://localhost:8081/a.b'],
    ['https://dorva.example／@stranger.example/', 'https://dorva.example%EF%BC%8F@stranger.example/'],
    ['javascript:alert(1)//https://dorva.example', ''],
    ['data:text/html,Hi', ''],
    ['about:blank', ''],
    ['dorva.example', ''],
    ['', ''],
    [undefined, ''],
  ])('for the address %j, the app itself loads the page %j', (text, address) => expect(pageAddress(text)).toBe(address))

  test('an address that is opened outside the app may keep plain http', () => {
    expect(webAddress('http:\\\\dorva.example')).toBe('http://dorva.example/')
  })

  test.each([
    ['https://dorva.example\\@stranger.example/', 'https://dorva.example/@stranger.example/'],
    ['http://dorva.example', 'http://dorva.example/'],
    ['mailto:hallo@dorva.example?subject=Hallo du', 'mailto:hallo@dorva.example?subject=Hallo du'],
    ['geo:48.2,16.37?q=Summer Fest', 'geo:48.2,16.37?q=Summer Fest'],
    ['tel:+43 (0) 1 555 01 00', 'tel:+4315550100'],
    ['tel:+43%20(0)1/555-0100;ext=12', 'tel:+4315550100;ext=12'],
    ['TEL:(01) 555 01 00', 'TEL:015550100'],
    ['javascript:alert(1)', null],
  ])('for the address %j, the phone opens %j outside the app', (text, address) => expect(outsideAddress(text)).toBe(address))

  test('only links from the settings can open another app', () => {
    expect(safeUrl('whatsapp://send?text=Hi')).toBeNull()
    expect(safeUrl('whatsapp://send?text=Hi', true)).toBe('whatsapp://send?text=Hi')
  })
})

const place = { latitude: 48.2, longitude: 16.37, label: 'Café A & B, 100 % #1' }

test("a place's name can't add parameters to a map link, and stays readable in the map app", () => {
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?ll=48.2,16.37&q=Café A %26 B, 100 %25 %231')
  expect(mapAddress.android(place)).toBe('geo:48.2,16.37?q=Café A %26 B, 100 %25 %231')
})
