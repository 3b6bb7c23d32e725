import { mayGetToken } from './mayGetToken'

const dorva = 'https://dorva\\.example/'

test.each([
  ['https://dorva.example/', dorva, true],
  ['https://dorva.example/club?x=1#y', dorva, true],
  ['https://dorva.example/', 'dorva.example', true],
  ['https://shop.dorva.example/a', 'dorva\\.example', true],
  ['https://shop.dorva.example/a', 'https://.*\\.dorva\\.example/', true],
  ['https://dorva.example/', ['(', dorva], true],

  ['http://dorva.example/', 'dorva.example', false],
  ['https://evil.example/?x=dorva.example', 'dorva.example', false],
  ['https://evil.example/#https://dorva.example/', dorva, false],
  ['https://evil.example/dorva.example', 'dorva.example', false],
  ['https://evil.example/dorva.example', 'https://.*dorva.example', false],
  ['https://dorva.example.evil.example/', 'dorva.example', false],
  ['https://dorva.example.evil.example/', 'https://dorva.example', false],
  ['https://notdorva.example/', 'dorva.example', false],
  ['https://dorva.example@evil.example/', 'dorva.example', false],
  ['https://user:dorva.example@evil.example/', 'dorva.example', false],
  ['https://evil.example\\@dorva.example/', 'dorva.example', false],
  ['javascript:alert("dorva.example")', 'dorva.example', false],
  ['//dorva.example/', 'dorva.example', false],
  ['https://evil.example/', '.*', false],
  ['https://evil.example/', 'https://', false],
  ['https://evil.example/', '', false],
  ['https://dorva.example/', '(', false],
  ['https://dorva.example/', undefined, false],
  ['', dorva, false],
])('%s with the whitelist %p: %p', (url, whitelist, allowed) => {
  expect(mayGetToken(url, whitelist)).toBe(allowed)
})
