import { loadTexts } from '../../test/loadTexts'
import { describeFormField } from './describeFormField'

beforeAll(loadTexts)

const genders = [
  { value: 'female', title: 'Woman' },
  { value: 'male', title: 'Man' },
]

test.each([
  ['a saved gender needs no placeholder', 'male', 'Woman'],
  ['without a gender, the form asks for one', '', 'Select gender'],
  ['if the client no longer offers the saved gender, the form asks for one instead of showing another', 'x', 'Select gender'],
])('%s', (_, gender, first) => {
  expect(describeFormField('gender', { genders_list: genders }, gender).options?.[0]?.title).toBe(first)
})
