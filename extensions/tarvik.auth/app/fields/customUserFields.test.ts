import type { CustomUserField } from 'brivola.application/app/customer/types'
import { chosenAnswer, describeCustomUserField } from './customUserFields'

test.each(['placeholder', 'PLACEHOLDER'])('the option with the value "%s" means that nothing was chosen', value => {
  const none = { value, title: 'Please choose' }
  const metadata = { choices: [none, { value: 's', title: 'Small' }] }
  const size: CustomUserField = { key: 'size', name: 'Size', type: 'select', metadata }
  expect(describeCustomUserField(size).options?.map(({ title }) => title)).toEqual(['Size', 'Small'])
  expect(chosenAnswer(none)).toBeUndefined()
})

test.each<[string, CustomUserField['type'], object, object]>([
  ['the placeholder is the name by default', 'text', {}, { placeholder: 'Motto' }],
  ['an empty placeholder is replaced by the name', 'text', { placeholder: '' }, { placeholder: 'Motto' }],
  [
    'an empty placeholder stays empty if a description explains the field',
    'text',
    { placeholder: '', description: 'Your motto?' },
    { placeholder: '', description: 'Your motto?' },
  ],
  ['a switch without a description shows its name', 'bool', { description: '' }, { description: 'Motto' }],
])("in a field of the client's own, %s", (_, type, metadata, described) => {
  expect(describeCustomUserField({ key: 'motto', name: 'Motto', type, metadata })).toMatchObject(described)
})
