import { mapAddress, safeUrl } from './addresses'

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
  '//dorva.example',
  'dorva.example',
  'https:',
  '',
]
test.each(hostile)('refuses %j, even when the settings name it', url => {
  expect(safeUrl(url)).toBeNull()
  expect(safeUrl(url, true)).toBeNull()
})

test('only settings may open another app', () => {
  expect(safeUrl('whatsapp://send?text=Hi')).toBeNull()
  expect(safeUrl('whatsapp://send?text=Hi', true)).toBe('whatsapp://send?text=Hi')
})

const place = { latitude: 48.2, longitude: 16.37, label: 'Café A & B, 100 % #1' }

test('a label cannot end its own field, and stays readable', () => {
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?ll=48.2,16.37&q=Café A %26 B, 100 %25 %231')
  expect(mapAddress.android(place)).toBe('geo:48.2,16.37?q=Café A %26 B, 100 %25 %231')
})
