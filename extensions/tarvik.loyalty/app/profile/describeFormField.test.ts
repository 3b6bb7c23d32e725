import { loadTexts } from '../../test/loadTexts'
import { describeFormField } from './describeFormField'

beforeAll(loadTexts)

const genders = [
  { value: 'female', title: 'Woman' },
  { value: 'male', title: 'Man' },
]

const noAnswer = { value: '', title: 'Prefer not to say' }

test.each([
  ['a saved gender needs no placeholder', 'male', 'Woman'],
  ['without a gender, the form asks for one', '', 'Select gender'],
  ['if the client no longer offers the saved gender, the form asks for one instead of showing another', 'x', 'Select gender'],
  ['customers who prefer not to state their gender see that this is chosen', '', 'Woman', [...genders, noAnswer]],
])('%s', (_, gender, first, offered = genders) => {
  expect(describeFormField('gender', { settings: {}, genders: offered }, gender).options?.[0]?.title).toBe(first)
})
