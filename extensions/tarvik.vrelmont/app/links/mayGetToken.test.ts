import { URL as PhoneUrl } from 'expo/src/winter/url'
import { mayGetToken } from './mayGetToken'

// Phones read addresses by a package, browsers by themselves.
const readers = [URL, PhoneUrl as typeof URL]
afterEach(() => {
  globalThis.URL = readers[0]!
})

const dorva = 'https://dorva\\.example/'

test.each([
  ['https://dorva.example/', dorva, true],
  ['https://dorva.example/club?x=1#y', dorva, true],
  ['https://dorva.example/', 'dorva.example', true],
  ['https://shop.dorva.example/a', 'dorva\\.example', true],
  ['https://shop.dorva.example/a', 'https://.*\\.dorva\\.example/', true],
  ['https://dorva.example/', ['(', dorva], true],
  ['https://dorva.example/a/https://dorva.example/', 'https://.*dorva\\.example.*', true],
  ['https://dorva.example/club', 'https://dorva\\.example.*', true],
  ['https://dorva.example/club', 'https://dorva\\.example/club$', true],
  ['https://dorva.example/', 'https://.*dorva\\.example/', true],
  ['https://www.shop.dorva.example/', 'https://.*dorva\\.example/', true],
  ['https://www.dorva.example/', 'https://(www\\.)?dorva\\.(example|test)/', true],
  ['https://dorva.test/', 'https://(www\\.)?dorva\\.(example|test)/', true],
  ['https://www.dorva.co.uk/', 'https://[^/]*dorva\\.co\\.uk', true],

  ['http://dorva.example/', 'dorva.example', false],
  ['https://evil.example/?x=dorva.example', 'dorva.example', false],
  ['https://evil.example/#https://dorva.example/', dorva, false],
  ['https://evil.example/dorva.example', 'dorva.example', false],
  ['https://evil.example/dorva.example', 'https://.*dorva.example', false],
  ['https://dorva.example.evil.example/', 'dorva.example', false],
  ['https://dorva.example.evil.example/', 'https://dorva.example', false],
  ['https://dorva.example.evil.example/', 'https://dorva\\.example.*', false],
  ['https://dorva.example.evil.example/', 'https://dorva\\.example[^/]*/', false],
  ['https://dorva.example.evil.example/', 'https://dorva\\.example.{0,13}/', false],
  ['https://dorva.example.evil.example/club', 'https://dorva\\.example.*/club', false],
  ['https://dorva.examples/', 'https://dorva\\.example.*', false],
  ['https://dorva.example:8443/', 'https://dorva\\.example.*', false],
  ['https://dorva.evil/', 'https://dorva\\..*', false],
  ['https://dorva.evil/', 'https://dorva\\.[a-z]{4}/', false],
  ['https://dorva.evil.co.uk/', 'https://dorva.*\\.co\\.uk/', false],
  ['https://evil.example/', 'https://.*\\.example/', false],
  ['https://notdorva.example/', 'dorva.example', false],
  ['https://notdorva.example/', 'https://.*dorva\\.example/', false],
  ['https://xdorva.example/', 'https://.?dorva\\.example/', false],
  ['https://www.not-dorva.example/', 'https://www.*dorva\\.example/', false],
  ['https://notdorva.co.uk/', 'https://\\S+dorva\\.co\\.uk/', false],
  ['https://dorvaxexample/', 'dorva.example', false],
  ['https://dorva.example@evil.example/', 'dorva.example', false],
  ['https://user:dorva.example@evil.example/', 'dorva.example', false],
  ['https://evil.example\\@dorva.example/', 'dorva.example', false],
  ['https://evil.example／.dorva.example/', 'dorva.example', false],
  ['https://evil.℀.dorva.example/', 'dorva.example', false],
  ['javascript:alert("dorva.example")', 'dorva.example', false],
  ['//dorva.example/', 'dorva.example', false],
  ['https://evil.example/', '.*', false],
  ['https://evil.example/', 'https://', false],
  ['https://evil.example/', '', false],
  ['https://dorva.example/', '(', false],
  ['https://dorva.example/', undefined, false],
  ['', dorva, false],
])('%s with the whitelist %p: %p', (url, whitelist, allowed) => {
  const answers = readers.map(Reader => {
    globalThis.URL = Reader
    return mayGetToken(url, whitelist)
  })
  expect(answers).toEqual([allowed, allowed])
})
