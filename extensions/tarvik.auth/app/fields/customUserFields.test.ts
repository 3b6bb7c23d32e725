import type { CustomUserField } from 'brivola.application/app/customer/types'
import { chosenAnswer, describeCustomUserField } from './customUserFields'

test.each(['placeholder', 'PLACEHOLDER'])('the option with the value "%s" means that nothing was chosen', value => {
  const none = { value, title: 'Please choose' }
  const metadata = { choices: [none, { value: 's', title: 'Small' }] }
  const size: CustomUserField = { key: 'size', name: 'Size', type: 'select', metadata }
  expect(describeCustomUserField(size).options?.map(({ title }) => title)).toEqual(['Size', 'Small'])
  expect(chosenAnswer(none)).toBeUndefined()
})
