import { callingCode, countries, countryName, flag } from '@app/device/countries'

test('lists all or the requested countries by name, in the given language', () => {
  expect(countries([], 'deu').length).toBeGreaterThan(240)
  expect(countries(['AT', 'DE', 'EG', 'XX'], 'deu')).toEqual([
    { cca2: 'EG', name: 'Ägypten', callingCode: ['20'] },
    { cca2: 'DE', name: 'Deutschland', callingCode: ['49'] },
    { cca2: 'AT', name: 'Österreich', callingCode: ['43'] },
  ])
})

test('falls back to the common name, and returns undefined for an unknown code', () => {
  expect(countryName('at', 'jpn')).toBe('Austria')
  expect(countryName('AW', 'deu')).toBe('Aruba')
  expect(countryName('', 'deu')).toBeUndefined()
  expect(callingCode('AQ')).toBeUndefined()
  expect([flag('AT'), flag('')]).toEqual(['🇦🇹', ''])
})
