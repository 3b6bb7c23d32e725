import { currentData, type FormDefinition, findFormErrors, initialData, prepareDataForSubmission, prepareForm } from './form'

const definition = (...fields: object[]) => ({ sections: [{ fields }] }) as FormDefinition
const small = { key: 's', name: 'Small' }
const large = { key: 'l', name: 'Large' }
const [one, two] = [
  { key: '1', name: 'Ms' },
  { key: '2', name: 'Mr' },
]
const size = { key: 'size', type: 'select', options: [small, large] }

test('a form starts with the first option of each select field, and with values from the profile', () => {
  const fields = [
    size,
    { ...size, key: 'cup', value_type: 'user', value_key: 'coffee.size' },
    { key: 'gender', type: 'select', options: [one, two], value_type: 'user', value_key: 'gender' },
    { key: 'name', type: 'text', value_type: 'user', value_key: 'first_name' },
    { key: 'stars', type: 'number', value_type: 'user', value_key: 'stars' },
    { key: 'home', type: 'text', value_type: 'user', value_key: 'address' },
    { key: 'coffee', type: 'text', value_type: 'user', value_key: 'coffee' },
    { key: 'status', type: 'text', value_type: 'user', value_key: 'status' },
  ]
  const address = { street: 'Neubaugasse', street_number: '12', city_code: '1070', city: 'Wien', country: 'AT' }
  const user = { first_name: 'Mila', gender: 2, stars: 0, coffee: { size: 'l' }, status: [{ name: 'Gold' }], address }
  expect(initialData({ id: 1, form_definition: definition(...fields) }, user)).toEqual({
    size: small,
    cup: large,
    gender: two,
    name: 'Mila',
    home: 'Neubaugasse 12, 1070 Wien',
  })
})

test('if the client has removed the chosen option, the form shows and sends the first one', () => {
  const form = { id: 1, form_definition: definition(size, { ...size, key: 'cup' }) }
  const typed = { size: { key: 'm', name: 'Medium' }, cup: large, name: 'Mila' }
  expect(currentData(form, undefined, typed)).toEqual({ size: small, cup: large, name: 'Mila' })
})

const required = (type: string, more = {}) => definition({ key: 'a', type, required: true, ...more })

test.each([
  ['an untouched form can be sent if no field is required', definition({ key: 'a', type: 'text' }), {}, undefined],
  ["an untouched form can't be sent if a field is required", required('text'), undefined, 'REQUIRED_FIELDS_MISSING'],
  [
    "a form can't be sent after the customer has cleared a required field",
    required('text'),
    { a: '' },
    'REQUIRED_FIELDS_MISSING',
  ],
  ['a number counts as an answer to a required text field', required('text'), { a: 5 }, undefined],
  ["a form can't be sent while a required box is unticked", required('checkbox'), { a: false }, 'REQUIRED_FIELDS_MISSING'],
  ["a form can't be sent without a required picture", required('image'), { a: [] }, 'REQUIRED_FIELDS_MISSING'],
  ["a form can't be sent without a required mail address", required('email'), {}, 'REQUIRED_FIELDS_MISSING'],
  [
    `a form can't be sent if the mail address has no ending such as ".com"`,
    required('email'),
    { a: 'mila@dorva' },
    'EMAIL_INVALID',
  ],
  [
    "a form can't be sent with a mistyped mail address, even if it is optional: the client couldn't answer",
    definition({ key: 'a', type: 'email' }),
    { a: 'mila@dorva' },
    'EMAIL_INVALID',
  ],
  ['a form can be sent without an optional mail address', definition({ key: 'a', type: 'email' }), { a: '' }, undefined],
  [
    'a form can be sent with capital letters in the mail address',
    required('email'),
    { a: 'Max.Mustermann@Dorva.example' },
    undefined,
  ],
  ['a form can be sent even if a required field is of an unknown type', required('rating'), {}, undefined],
  ["a required field without a key in the settings doesn't block the form", required('text', { key: null }), {}, undefined],
  ['a form can be sent even if a required select field has no options', required('select'), {}, undefined],
])('%s', (_, form, data, expected) => {
  expect(findFormErrors(data, form)).toEqual(expected ? [['a', expected]] : [])
})

test('a required select field with a placeholder starts unanswered', () => {
  const stored = { id: 7, form_definition: definition({ ...size, required: true, placeholder: 'Which one?' }) }
  const form = prepareForm(stored)!
  expect(findFormErrors(initialData(form), form.form_definition!)).toEqual([['size', 'REQUIRED_FIELDS_MISSING']])
  expect(findFormErrors({ size: large }, form.form_definition!)).toEqual([])
  expect(stored.form_definition).toEqual(definition({ ...size, required: true, placeholder: 'Which one?' }))
})

test('a form is sent with one part for each answer and each picture', async () => {
  const form = definition(
    { key: 'comment', type: 'text' },
    size,
    { key: 'photo', type: 'image' },
    { key: 'ok', type: 'checkbox' },
  )
  const data = { comment: 'Hi', size: large, photo: ['data:1', 'data:2'], ok: false }
  const append = jest.spyOn(FormData.prototype, 'append')
  await prepareDataForSubmission(data, form, 'form_data__')
  expect(append.mock.calls).toEqual([
    ['form_data__comment', 'Hi'],
    ['form_data__size', 'l'],
    ['form_data__photo_0', 'data:1'],
    ['form_data__photo_1', 'data:2'],
    ['form_data__ok', 'false'],
  ])
})
