import { readUserAgent } from './readUserAgent'

const webKit = 'AppleWebKit/537.36 (KHTML, like Gecko)'

test.each([
  [`(Linux; Android 10; K) ${webKit} Chrome/126.0.0.0 Mobile Safari/537.36`, 'Android', '10', 'K', 'PHONE'],
  [`(Linux; Android 14; Pixel 8 Build/UD1A.230803.041) ${webKit} Mobile Safari/537.36`, 'Android', '14', 'Pixel 8', 'PHONE'],
  [`(Linux; Android 13; SAMSUNG SM-X700) ${webKit} SamsungBrowser/25.0 Safari/537.36`, 'Android', '13', 'SM-X700', 'TABLET'],
  ['(Android 14; Mobile; rv:127.0) Gecko/127.0 Firefox/127.0', 'Android', '14', '', 'PHONE'],
  [`(iPhone; CPU iPhone OS 17_5_1 like Mac OS X) ${webKit} Version/17.5 Mobile/15E148`, 'iOS', '17.5.1', 'iPhone', 'PHONE'],
  [`(iPad; CPU OS 12_5 like Mac OS X) ${webKit} Version/12.1.2 Mobile/15E148`, 'iOS', '12.5', 'iPad', 'TABLET'],
  [`(Macintosh; Intel Mac OS X 10_15_7) ${webKit} Version/17.5`, 'Mac OS', '10.15.7', 'Macintosh', 'DESKTOP'],
  [`(Windows NT 10.0; Win64; x64) ${webKit} Chrome/126.0.0.0`, 'Windows', '10', '', 'DESKTOP'],
  [`(X11; CrOS x86_64 14541.0.0) ${webKit} Chrome/126.0.0.0`, 'Chromium OS', '14541.0.0', '', 'DESKTOP'],
  [`(X11; Linux x86_64) ${webKit} Chrome/126.0.0.0`, 'Linux', '', '', 'DESKTOP'],
  ['a robot', '', '', '', 'DESKTOP'],
])('reads the system and model from the user agent "Mozilla/5.0 %s"', (agent, systemName, systemVersion, model, type) => {
  expect(readUserAgent(`Mozilla/5.0 ${agent}`)).toEqual({ systemName, systemVersion, model, type })
})
