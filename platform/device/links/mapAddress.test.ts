import { mapAddress } from './mapAddress'

const place = { latitude: 48.2, longitude: 16.37, label: 'Café A & B, 100 % #1' }

test('a label cannot end its own field, and stays readable', () => {
  expect(mapAddress.apple(place)).toBe('https://maps.apple.com/?ll=48.2,16.37&q=Café A %26 B, 100 %25 %231')
  expect(mapAddress.android(place)).toBe('geo:48.2,16.37?q=Café A %26 B, 100 %25 %231')
})
