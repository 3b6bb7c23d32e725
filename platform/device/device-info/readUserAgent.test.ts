import { readUserAgent } from './readUserAgent'

const webKit = 'AppleWebKit/537.36 (KHTML, like Gecko)'

test.each([
  [
    'an Android phone that hides its model',
    `(Linux; Android 10; K) ${webKit} Chrome/126.0.0.0 Mobile Safari/537.36`,
    'Android',
    '10',
    'K',
    'PHONE',
  ],
  [
    'an Android phone that names its model',
    `(Linux; Android 14; Pixel 8 Build/UD1A.230803.041) ${webKit} Mobile Safari/537.36`,
    'Android',
    '14',
    'Pixel 8',
    'PHONE',
  ],
  [
    'a Samsung tablet',
    `(Linux; Android 13; SAMSUNG SM-X700) ${webKit} SamsungBrowser/25.0 Safari/537.36`,
    'Android',
    '13',
    'SM-X700',
    'TABLET',
  ],
  ['an Android phone with Firefox', '(Android 14; Mobile; rv:127.0) Gecko/127.0 Firefox/127.0', 'Android', '14', '', 'PHONE'],
  [
    'an iPhone',
    `(iPhone; CPU iPhone OS 17_5_1 like Mac OS X) ${webKit} Version/17.5 Mobile/15E148`,
    'iOS',
    '17.5.1',
    'iPhone',
    'PHONE',
  ],
  ['an iPad', `(iPad; CPU OS 12_5 like Mac OS X) ${webKit} Version/12.1.2 Mobile/15E148`, 'iOS', '12.5', 'iPad', 'TABLET'],
  ['a Mac', `(Macintosh; Intel Mac OS X 10_15_7) ${webKit} Version/17.5`, 'Mac OS', '10.15.7', 'Macintosh', 'DESKTOP'],
  ['a Windows computer', `(Windows NT 10.0; Win64; x64) ${webKit} Chrome/126.0.0.0`, 'Windows', '10', '', 'DESKTOP'],
  ['a Chromebook', `(X11; CrOS x86_64 14541.0.0) ${webKit} Chrome/126.0.0.0`, 'Chromium OS', '14541.0.0', '', 'DESKTOP'],
  ['a Linux computer', `(X11; Linux x86_64) ${webKit} Chrome/126.0.0.0`, 'Linux', '', '', 'DESKTOP'],
])('the user agent identifies %s', (_, agent, systemName, systemVersion, model, type) => {
  expect(readUserAgent(`Mozilla/5.0 ${agent}`)).toEqual({ systemName, systemVersion, model, type })
})

test('an unknown user agent counts as a computer without a known system', () => {
  expect(readUserAgent('Mozilla/5.0 a robot')).toEqual({ systemName: '', systemVersion: '', model: '', type: 'DESKTOP' })
})
