import { isPdf, parseUrl } from './parseUrl'

const user = { id: 7, email: 'a+b@c.example', address: { city: 'Bad Ischl' }, club: false, nickname: '', evil: '../x?y#z' }

test.each([
  [
    "placeholders in an address are filled with the customer's data",
    'https://c.example/u/{{id}}/p?mail={{email}}',
    'https://c.example/u/7/p?mail=a%2Bb%40c.example',
  ],
  [
    'a placeholder without a value becomes "null" in the query of a URL',
    'https://c.example/u/{{phone}}/p?mail={{phone}}&n={{nickname}}',
    'https://c.example/u/p?mail=null&n=null',
  ],
  [
    "a placeholder can stand for the customer's city",
    'https://c.example/{{address.city}}?club={{club}}',
    'https://c.example/Bad%20Ischl?club=false',
  ],
  [`the placeholder in "/item-{{id}}" isn't filled`, 'https://c.example/item-{{id}}', 'https://c.example/item-{{id}}'],
  [
    'a placeholder is filled even if its braces are encoded',
    'https://c.example/%7B%7Bid%7D%7D?a=%2Fb%20c&u=https%3A%2F%2Fd.example',
    'https://c.example/7?a=%2Fb%20c&u=https%3A%2F%2Fd.example',
  ],
  [
    "special characters in a customer's data can't change which page opens",
    'https://c.example/{{evil}}',
    'https://c.example/..%2Fx%3Fy%23z',
  ],
  [
    'an unknown placeholder is left out, even if it is called "constructor"',
    'https://c.example/{{constructor.name}}',
    'https://c.example',
  ],
  ['a single per cent sign stays unchanged', 'https://c.example/100%', 'https://c.example/100%'],
])('%s', (_, url, filled) => expect(parseUrl(url, user)).toBe(filled))

test.each([
  ['an address that ends in ".pdf" counts as a PDF', 'https://c.example/menu.pdf', true],
  ['an address counts as a PDF even if only its query ends in ".pdf"', 'https://c.example/file?name=menu.pdf', true],
  [`an address with ".pdf" only in its host name doesn't count as a PDF`, 'https://the.pdf.example/menu', false],
  [`an address that ends in ".PDF" doesn't count as a PDF`, 'https://c.example/menu.PDF', false],
  ["an object with the URL of a PDF doesn't count as a PDF", { uri: 'https://c.example/menu.pdf' }, false],
])('%s', (_, url, is) => expect(isPdf(url)).toBe(is))
