import { callingCode, countries, countryName, flag } from '@app/device/countries'

test('lists the requested countries, or all, sorted by their name in the given language', () => {
  expect(countries([], 'deu').length).toBeGreaterThan(240)
  expect(countries(['AT', 'DE', 'EG', 'XX'], 'deu')).toEqual([
    { cca2: 'EG', name: 'Ägypten', callingCode: ['20'] },
    { cca2: 'DE', name: 'Deutschland', callingCode: ['49'] },
    { cca2: 'AT', name: 'Österreich', callingCode: ['43'] },
  ])
})

test('uses the English name if a country has none in the requested language, and returns undefined for an unknown country', () => {
  expect(countryName('at', 'jpn')).toBe('Austria')
  expect(countryName('AW', 'deu')).toBe('Aruba')
  expect(countryName('', 'deu')).toBeUndefined()
  expect(callingCode('AQ')).toBeUndefined()
  expect([flag('AT'), flag('')]).toEqual(['🇦🇹', ''])
})
