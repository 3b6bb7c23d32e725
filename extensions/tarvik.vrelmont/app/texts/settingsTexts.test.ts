import { startStore } from 'tarvik.auth/test/startStore'
import { parseTemplate } from './settingsTexts'

test.each([
  ['{% first_name %} and {%first_name%}', '$& and $&'],
  ['{% address.city %}, {% address.street %}', 'Linz, '],
  ['{% custom_user_field.size %}/{% custom_user_field.shop %}/{% custom_user_field.none %}', '38/Ring/'],
  ['{% constructor %}{%%}', '{%%}'],
  ['  ', ''],
  [undefined, ''],
])('the text %s becomes "%s"', (text, expected) => {
  const custom_fields = [
    { key: 'size', value: 38 },
    { key: 'shop', value: { name: 'Ring' } },
  ]
  startStore().signIn({ first_name: '$&', address: { city: 'Linz' }, custom_fields })
  expect(parseTemplate(text)).toBe(expected)
})
