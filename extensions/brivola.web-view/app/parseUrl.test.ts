import { isPdf, parseUrl } from './parseUrl'

const user = { id: 7, email: 'a+b@c.example', address: { city: 'Bad Ischl' }, club: false, nickname: '', evil: '../x?y#z' }

test.each([
  ['https://c.example/u/{{id}}/p?mail={{email}}', 'https://c.example/u/7/p?mail=a%2Bb%40c.example'],
  ['https://c.example/u/{{phone}}/p?mail={{phone}}&n={{nickname}}', 'https://c.example/u/p?mail=null&n=null'],
  ['https://c.example/{{address.city}}?club={{club}}', 'https://c.example/Bad%20Ischl?club=false'],
  ['https://c.example/item-{{id}}', 'https://c.example/item-{{id}}'],
  [
    'https://c.example/%7B%7Bid%7D%7D?a=%2Fb%20c&u=https%3A%2F%2Fd.example',
    'https://c.example/7?a=%2Fb%20c&u=https%3A%2F%2Fd.example',
  ],
  ['https://c.example/{{evil}}', 'https://c.example/..%2Fx%3Fy%23z'],
  ['https://c.example/{{constructor.name}}', 'https://c.example'],
  ['https://c.example/100%', 'https://c.example/100%'],
])('parseUrl turns %s into %s', (url, filled) => expect(parseUrl(url, user)).toBe(filled))

test.each([
  ['https://c.example/menu.pdf', true],
  ['https://c.example/file?name=menu.pdf', true],
  ['https://the.pdf.example/menu', false],
  ['https://c.example/menu.PDF', false],
  [{ uri: 'https://c.example/menu.pdf' }, false],
])('%p is recognised as a PDF: %p', (url, is) => expect(isPdf(url)).toBe(is))
