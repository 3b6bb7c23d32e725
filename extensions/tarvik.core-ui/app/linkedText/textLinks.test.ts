import { splitTextLinks } from './textLinks'

test.each([
  ['Mehr auf https://dorva.example/a(b)?c=1.', ['https://dorva.example/a(b)?c=1']],
  ['(siehe www.dorva.example), oder', ['https://www.dorva.example']],
  ['Schreib an hallo+neu@dorva.example!', ['mailto:hallo+neu@dorva.example']],
  ['Ruf an: 0664 / 123 45-67 oder +43 1 234 56 78.', ['tel:06641234567', 'tel:+4312345678']],
  ['Am 24.12.2026 um 09:00, 01.02.2026: Code 4711-0815-2342, 1.000,00 €, IBAN AT61 1904', []],
  [`www.dorva.example${')'.repeat(20_000)}`, ['https://www.dorva.example']],
  ['javascript:alert(1) und file:///etc/passwd', []],
])('finds the links in "%s"', (text, addresses) => {
  const parts = splitTextLinks(text)
  expect(parts.flatMap(({ link }) => link?.address ?? [])).toEqual(addresses)
  expect(parts.map(part => part.text).join('')).toBe(text)
})

test('a long address is shortened on the screen, but opens in full', () => {
  expect(splitTextLinks('https://dorva.example/a-long-way', 20)).toEqual([
    { text: 'https://dorva.exampl...', link: { kind: 'web', address: 'https://dorva.example/a-long-way' } },
  ])
})
