/*
 * Checks how an answer is matched to an option, and which options remain once a field is required.
 * Both tests share one list, in which only the second option has a value that counts as an answer.
 */
import { findChoice, offeredChoices } from './offeredChoices'
import { gendersOf } from './profileFields'

const noAnswer = { value: '', title: 'Prefer not to say' }
const choices = [noAnswer, { value: 2, title: 'Two' }]

test.each([
  ['a number is found even if the server sends it as a text', '2', 'Two'],
  ['"Prefer not to say" is found by its empty value', '', 'Prefer not to say'],
  ['nothing is found before the customer has answered', undefined, undefined],
  ['a whole option is found by its value', { value: 2, title: 'Renamed' }, 'Two'],
])('among the choices of a field, %s', (_, answer, title) => expect(findChoice(choices, answer)?.title).toBe(title))

test('"Prefer not to say" is only offered if the field is optional', () => {
  const offered = (required: boolean) => [
    offeredChoices({ metadata: { choices: choices as any }, required }),
    gendersOf({ genders_list: choices }, required),
  ]
  expect(offered(false)).toEqual([choices, choices])
  // `offeredChoices` drops the empty value through `isNoChoice`, `gendersOf` because it is falsy.
  expect(offered(true)).toEqual([[choices[1]], [choices[1]]])
})
