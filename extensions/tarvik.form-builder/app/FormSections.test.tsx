import { render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { emptied } from '../../../test/emptied'
import { FormSections } from './FormSections'
import { type AppForm, type FieldType, findFormErrors, initialData, prepareDataForSubmission, prepareForm } from './form'

const field = (type: FieldType) => ({ key: type, name: type, type, required: true, value_type: 'user', value_key: 'a.b' })

const form = (): AppForm => ({
  id: 1,
  form_definition: {
    sections: [
      { name: 'About', fields: [field('text')] },
      {
        fields: [
          field('email'),
          { ...field('select'), placeholder: 'Which?', options: [{ key: 's', name: 'Small' }] },
          { ...field('checkbox'), description: 'Yes' },
          { ...field('image'), description: 'Up to three', limit: 3, size_limit: 1 },
          { ...field('file'), description: 'A bill', limit: 3, size_limit: 1, file_types: ['pdf'] },
        ],
      },
    ],
  },
})

const look = { textInputStyle: {}, checkBox: {}, modalText: {}, modalLinkText: {} }

test('if the server sends an empty value, the rest of the form is still shown', async () => {
  startStore()
  for (const [place, broken] of emptied(form)) {
    const shown = prepareForm(broken)!
    const data = initialData(shown, { a: null })
    findFormErrors(data, shown.form_definition!)
    await prepareDataForSubmission(data, shown.form_definition!)
    const drawn = render(
      <Provider store={getStore()}>
        <FormSections isScreen definition={broken.form_definition} data={data} onChange={() => undefined} style={look} />
      </Provider>,
    )
    expect([place, drawn.queryAllByText(/null|undefined/).length]).toEqual([place, 0])
    // Without any sections, the form has no fields.
    const inputs = drawn.queryAllByTestId(/^input\.(text|email)$/).length
    if (place.split('.').length > 2) expect([place, inputs]).not.toEqual([place, 0])
    drawn.unmount()
  }
})

test.each(['1990-05-17', '1990.05.17.'])("the date %s is shown in the format of the customer's country", day => {
  startStore().setConfiguration({ defaultCountryCode: 'HU' })
  const definition = { sections: [{ fields: [{ key: 'day', name: 'Day', type: 'date' as const }] }] }
  render(
    <Provider store={getStore()}>
      <FormSections isScreen definition={definition} data={{ day }} onChange={() => undefined} style={look} />
    </Provider>,
  )
  expect(screen.getByText('1990.05.17.')).toBeTruthy()
})

test('screen readers say what customers agree to with a check box', () => {
  startStore()
  const description = '<p>You may publish <b>my text</b>.</p><p>I am 18</p>'
  const consent = { key: 'publish', name: 'Guest book', type: 'checkbox' as const, description }
  render(
    <Provider store={getStore()}>
      <FormSections definition={{ sections: [{ fields: [consent] }] }} data={{}} onChange={() => undefined} style={look} />
    </Provider>,
  )
  expect(screen.getByLabelText('Guest book: You may publish my text. I am 18')).toBeTruthy()
})
