import { mapAddress, safeUrl, securely } from './addresses'

test.each([
  'https://dorva.example/a?b=c#d',
  'HTTP://dorva.example',
  'mailto:hallo@dorva.example',
  'tel:+436601000000',
  'sms:+436601000000?body=Hi',
  'geo:48.2,16.37?q=Summer Fest',
  'itms-apps://apps.example/id1',
  'market://details?id=example.dorva.app',
])('opens %s', url => expect(safeUrl(url)).toBe(url))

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
  '#unten',
  '/karte',
  '3.50',
  'siehe unten',
  'a@b',
  '-',
  '',
]
test.each(hostile)('refuses %j, even when the settings name it', url => {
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
])('%j means %s', (text, address) => {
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
])('the app loads %s from %s', (url, address) => expect(securely(url)).toBe(address))

test('only settings may open another app', () => {
  expect(safeUrl('whatsapp://send?text=Hi')).toBeNull()
  expect(safeUrl('whatsapp://send?text=Hi', true)).toBe('whatsapp://send?text=Hi')
})

const place = { latitude: 48.2, longitude: 16.37, label: 'Café A & B, 100 % #1' }

test('a label cannot end its own field, and stays readable', () => {
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?ll=48.2,16.37&q=Café A %26 B, 100 %25 %231')
  expect(mapAddress.android(place)).toBe('geo:48.2,16.37?q=Café A %26 B, 100 %25 %231')
})
