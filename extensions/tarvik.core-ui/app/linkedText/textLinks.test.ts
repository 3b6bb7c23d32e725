import { splitTextLinks } from './textLinks'

test.each([
  [
    "the full stop after a web address isn't part of the link",
    'Mehr auf https://dorva.example/a(b)?c=1.',
    ['https://dorva.example/a(b)?c=1'],
  ],
  ["the bracket after a web address isn't part of the link", '(siehe www.dorva.example), oder', ['https://www.dorva.example']],
  [
    "the quotation mark after a web address isn't part of the link",
    'Auf „www.dorva.example/a“.',
    ['https://www.dorva.example/a'],
  ],
  ['an email address in a text becomes a link', 'Schreib an hallo+neu@dorva.example!', ['mailto:hallo+neu@dorva.example']],
  [
    'phone numbers in a text become links',
    'Ruf an: 0664 / 123 45-67 oder +43 1 234 56 78.',
    ['tel:06641234567', 'tel:+4312345678'],
  ],
  [
    "dates, times, codes, prices and bank accounts don't become links",
    'Am 24.12.2026 um 09:00, 01.02.2026: Code 4711-0815-2342, 1.000,00 €, IBAN AT61 1904',
    [],
  ],
  [
    'thousands of brackets after a web address do no harm',
    `www.dorva.example${')'.repeat(20_000)}`,
    ['https://www.dorva.example'],
  ],
  ["unsafe addresses in a text don't become links", 'javascript:alert(1) und file:///etc/passwd', []],
])('%s', (_, text, addresses) => {
  const parts = splitTextLinks(text)
  expect(parts.flatMap(({ link }) => link?.address ?? [])).toEqual(addresses)
  expect(parts.map(part => part.text).join('')).toBe(text)
})

test('a long address is shortened on the screen, but opens in full', () => {
  expect(splitTextLinks('https://dorva.example/a-long-way', 20)).toEqual([
    { text: 'https://dorva.exampl...', link: { kind: 'web', address: 'https://dorva.example/a-long-way' } },
  ])
})
