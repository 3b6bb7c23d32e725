import { withBothParsers } from '../../../../test/parsers'
import { mayGetToken } from './mayGetToken'

const dorva = 'https://dorva\\.example/'

withBothParsers(() => {
  test.each([
    ['a page on the whitelisted host', 'https://dorva.example/', dorva],
    ['a subpage of the whitelisted host', 'https://dorva.example/club?x=1#y', dorva],
    ['a page whose host is whitelisted without "https://"', 'https://dorva.example/', 'dorva.example'],
    ['a page on a subdomain of the whitelisted host', 'https://shop.dorva.example/a', 'dorva\\.example'],
    ['a page on a subdomain that a wildcard allows', 'https://shop.dorva.example/a', 'https://.*\\.dorva\\.example/'],
    ['a page on a whitelist that also has an invalid entry', 'https://dorva.example/', ['(', dorva]],
    [
      'a page on the whitelisted host with a URL in its path',
      'https://dorva.example/a/https://dorva.example/',
      'https://.*dorva\\.example.*',
    ],
    ['a page whose whitelist entry ends with a wildcard', 'https://dorva.example/club', 'https://dorva\\.example.*'],
    ['a page whose exact address is whitelisted', 'https://dorva.example/club', 'https://dorva\\.example/club$'],
    ['if "https://*dorva.example" is whitelisted, dorva.example', 'https://dorva.example/', 'https://.*dorva\\.example/'],
    [
      'if "https://*dorva.example" is whitelisted, www.shop.dorva.example',
      'https://www.shop.dorva.example/',
      'https://.*dorva\\.example/',
    ],
    [
      'if one entry whitelists dorva.example and dorva.test, www.dorva.example',
      'https://www.dorva.example/',
      'https://(www\\.)?dorva\\.(example|test)/',
    ],
    [
      'if one entry whitelists dorva.example and dorva.test, dorva.test',
      'https://dorva.test/',
      'https://(www\\.)?dorva\\.(example|test)/',
    ],
    [
      'a page whose path contains placeholders',
      'https://dorva.example/pages/{{customUserField.size}}/menu.{{languageCode}}.html',
      'https://dorva\\.example/pages/',
    ],
    ['a page on a subdomain of a whitelisted ".co.uk" domain', 'https://www.dorva.co.uk/', 'https://[^/]*dorva\\.co\\.uk'],
  ])("%s gets the customer's token", (_, url, whitelist) => {
    expect(mayGetToken(url, whitelist)).toBe(true)
  })

  test.each([
    ['a page without https', 'http://dorva.example/', 'dorva.example'],
    ['a foreign page with the whitelisted host in its query', 'https://evil.example/?x=dorva.example', 'dorva.example'],
    ['a foreign page with the whitelisted host in its fragment', 'https://evil.example/#https://dorva.example/', dorva],
    ['a foreign page with the whitelisted host in its path', 'https://evil.example/dorva.example', 'dorva.example'],
    [
      'if "https://*dorva.example" is whitelisted, evil.example/dorva.example',
      'https://evil.example/dorva.example',
      'https://.*dorva.example',
    ],
    ['if "dorva.example" is whitelisted, dorva.example.evil.example', 'https://dorva.example.evil.example/', 'dorva.example'],
    [
      'if "https://dorva.example" is whitelisted, dorva.example.evil.example',
      'https://dorva.example.evil.example/',
      'https://dorva.example',
    ],
    [
      'if "https://dorva.example*" is whitelisted, dorva.example.evil.example',
      'https://dorva.example.evil.example/',
      'https://dorva\\.example.*',
    ],
    [
      'if "https://dorva.example*/" is whitelisted, dorva.example.evil.example',
      'https://dorva.example.evil.example/',
      'https://dorva\\.example[^/]*/',
    ],
    [
      'if "dorva.example" with any short ending is whitelisted, dorva.example.evil.example',
      'https://dorva.example.evil.example/',
      'https://dorva\\.example.{0,13}/',
    ],
    [
      'if "https://dorva.example*/club" is whitelisted, dorva.example.evil.example/club',
      'https://dorva.example.evil.example/club',
      'https://dorva\\.example.*/club',
    ],
    ['if "https://dorva.example*" is whitelisted, dorva.examples', 'https://dorva.examples/', 'https://dorva\\.example.*'],
    ['the whitelisted host on another port', 'https://dorva.example:8443/', 'https://dorva\\.example.*'],
    ['if "https://dorva.*" is whitelisted, dorva.evil', 'https://dorva.evil/', 'https://dorva\\..*'],
    ['if "https://dorva.????" is whitelisted, dorva.evil', 'https://dorva.evil/', 'https://dorva\\.[a-z]{4}/'],
    ['a page on evil.co.uk that matches "https://dorva*.co.uk"', 'https://dorva.evil.co.uk/', 'https://dorva.*\\.co\\.uk/'],
    ['if "https://*.example" is whitelisted, evil.example', 'https://evil.example/', 'https://.*\\.example/'],
    ['if "dorva.example" is whitelisted, notdorva.example', 'https://notdorva.example/', 'dorva.example'],
    ['if "https://*dorva.example" is whitelisted, notdorva.example', 'https://notdorva.example/', 'https://.*dorva\\.example/'],
    ['if "https://?dorva.example" is whitelisted, xdorva.example', 'https://xdorva.example/', 'https://.?dorva\\.example/'],
    [
      'if "https://www*dorva.example" is whitelisted, www.not-dorva.example',
      'https://www.not-dorva.example/',
      'https://www.*dorva\\.example/',
    ],
    ['if "https://*dorva.co.uk" is whitelisted, notdorva.co.uk', 'https://notdorva.co.uk/', 'https://\\S+dorva\\.co\\.uk/'],
    ['a foreign host with a letter in place of a dot', 'https://dorvaxexample/', 'dorva.example'],
    ['a foreign page with the whitelisted host as its user name', 'https://dorva.example@evil.example/', 'dorva.example'],
    ['a foreign page with the whitelisted host as its password', 'https://user:dorva.example@evil.example/', 'dorva.example'],
    [
      'a foreign page with a backslash in front of the whitelisted host',
      'https://evil.example\\@dorva.example/',
      'dorva.example',
    ],
    ['a foreign host disguised with the full-width slash "／"', 'https://evil.example／.dorva.example/', 'dorva.example'],
    ['a foreign host disguised with the character "℀"', 'https://evil.℀.dorva.example/', 'dorva.example'],
    [
      'if only a folder is whitelisted, a page outside this folder',
      'https://dorva.example/pages/../uploads/1',
      'https://dorva\\.example/pages/',
    ],
    [
      'if only a folder is whitelisted, a page outside this folder that is disguised with "..%2F"',
      'https://dorva.example/pages/..%2Fuploads/1',
      'https://dorva\\.example/pages/',
    ],
    [
      'if only a folder is whitelisted, a page outside this folder that is disguised with "%2E%2E%5C"',
      'https://dorva.example/pages/%2E%2E%5Cuploads/1',
      'https://dorva\\.example/pages/',
    ],
    [
      'if only a folder is whitelisted, a page outside this folder that is disguised with an empty placeholder',
      'https://dorva.example/pages/.{{customUserField.a}}./uploads/1',
      'https://dorva\\.example/pages/',
    ],
    ['a page whose host would contain the token', 'https://{{externalToken}}.dorva.example/', 'dorva\\.example'],
    ['a script address that contains the whitelisted host', 'javascript:alert("dorva.example")', 'dorva.example'],
    ['an address that begins with "//"', '//dorva.example/', 'dorva.example'],
    ['if "*" is whitelisted, a foreign page', 'https://evil.example/', '.*'],
    ['if "https://" is whitelisted, a foreign page', 'https://evil.example/', 'https://'],
    ['if the whitelist entry is empty, a foreign page', 'https://evil.example/', ''],
    ['a page whose only whitelist entry is invalid', 'https://dorva.example/', '('],
    ['a page of a client without a whitelist', 'https://dorva.example/', undefined],
    ['an empty address', '', dorva],
  ])("%s never gets the customer's token", (_, url, whitelist) => {
    expect(mayGetToken(url, whitelist)).toBe(false)
  })
})
