import { startStore } from 'tarvik.auth/test/startStore'
import { parseTemplate } from './settingsTexts'

test.each([
  ["placeholders are replaced with the customer's data", '{% first_name %} and {%first_name%}', '$& and $&'],
  ['a placeholder without a value is removed', '{% address.city %}, {% address.street %}', 'Linz, '],
  [
    "placeholders can stand for the client's own profile fields",
    '{% custom_user_field.size %}/{% custom_user_field.shop %}/{% custom_user_field.none %}',
    '38/Ring/',
  ],
  ['the unknown placeholder "constructor" is removed', '{% constructor %}{%%}', '{%%}'],
  ['a text of spaces becomes empty', '  ', ''],
  ['a missing text becomes empty', undefined, ''],
])('%s', (_, text, expected) => {
  const custom_fields = [
    { key: 'size', value: 38 },
    { key: 'shop', value: { name: 'Ring' } },
  ]
  startStore().signIn({ first_name: '$&', address: { city: 'Linz' }, custom_fields })
  expect(parseTemplate(text)).toBe(expected)
})
