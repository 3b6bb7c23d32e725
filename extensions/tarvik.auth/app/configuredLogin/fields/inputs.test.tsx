import { oneAtATime } from '@app/framework'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { getStore } from 'brivola.redux/app/store'
import type { ReactElement } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { answerWith, serve } from '../../../test/fakeServer'
import { startStore } from '../../../test/startStore'
import { setAccessToken } from '../../state/actions'
import { registerResources } from '../../state/resources'
import { brivola } from '../../texts'
import { FormButton } from '../buttons/FlowButton'
import { CodeInput } from '../code/CodeInput'
import { Form } from '../form/Form'
import { createForm, type FormValues } from '../form/flowForm'
import { IdentifierButton } from '../identifier/IdentifierButton'
import { IdentifierInput } from '../identifier/IdentifierInput'
import { Link } from '../layout'
import { TermsAndPrivacy } from '../registrationParts'
import { FlowScreenContext } from '../step'
import { GenderPicker, Select } from './choices'
import { FieldControl } from './FieldControl'
import { FlowCheckBox, FlowSwitch } from './FlowCheckBox'
import { FlowCountryPicker } from './FlowCountryPicker'
import { FlowDatePicker } from './FlowDatePicker'
import { FlowTextInput } from './FlowTextInput'

const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } }
function show(input: ReactElement, start: () => unknown = startStore, saved: FormValues = {}) {
  const form = createForm(saved)
  start()
  render(
    <SafeAreaProvider initialMetrics={window}>
      <Provider store={getStore()}>
        <FlowScreenContext.Provider value={{ id: 'step', configurationKey: 'register_screen_0', params: {}, form }}>
          {input}
        </FlowScreenContext.Provider>
      </Provider>
    </SafeAreaProvider>,
  )
  return form
}

/** Returns a promise, and the function that resolves it. */
function promised<Value>() {
  let resolve = (_: Value) => {}
  const promise = new Promise<Value>(done => {
    resolve = done
  })
  return { promise, resolve }
}

test('a country picker stores the country in its field, and is disabled while the form is sent', async () => {
  const austria = { cca2: 'AT', name: 'Österreich' }
  const form = show(<FlowCountryPicker name="country" allowedCountryCodes={['AT', 'DE']} defaultValue={austria} />)
  const button = screen.getByTestId('countryPicker')
  expect(form.state().values).toEqual({ country: austria })
  expect(button).toHaveAccessibilityValue({ text: 'Österreich' })

  await act(async () => fireEvent.press(button))
  await act(async () => fireEvent.press(screen.getByTestId('country.DE')))
  expect(form.state().values.country).toMatchObject({ cca2: 'DE' })

  const { promise, resolve } = promised()
  await act(async () => void oneAtATime('step', () => promise))
  expect(screen.getByTestId('countryPicker').props.accessibilityState).toMatchObject({ disabled: true })
  await act(async () => resolve(undefined))
})

test('a code with four digits is complete, even if the client configures its length as a text', () => {
  const form = show(<CodeInput testID="code" codeLength="4" />)
  fireEvent.changeText(screen.getByTestId('code'), '1234')
  expect(form.state().code).toEqual({ text: '1234', isComplete: true })
})

const cups = [
  { label: 'None', value: 0 },
  { label: 'One', value: 1 },
]

test.each([
  ['if the client preselects a choice by its value, the form stores the value', 0],
  ['if the client preselects a choice by its label and value, the form stores only the value', cups[0]],
])('%s', (_, defaultValue) => {
  const form = show(<Select name="cups" label="Cups" options={cups} defaultValue={defaultValue} />)
  expect(form.state().values).toEqual({ cups: 0 })
  expect(screen.getByRole('button', { name: 'Cups' })).toHaveAccessibilityValue({ text: 'None' })
})

test.each([
  ['is not chosen before they have answered', { gender: { ask_after_login: true } }, {}, false],
  ['is chosen if their profile says so', { gender: { ask_after_login: true } }, { gender: '' }, true],
  ['is not offered if an answer is required', { gender: { required: true } }, {}, undefined],
  [
    'is not offered if an answer is required in their country',
    { gender: { required_conditions: [{ key: 'user.city', allowed_values: ['Wien'] }] } },
    { city: 'Wien' },
    undefined,
  ],
])('for customers who prefer not to state their gender, this option %s', (_, attributes, saved, isChosen) => {
  const genders_list = [
    { title: 'Diverse', value: 'diverse' },
    { title: 'Prefer not to say', value: '' },
  ]
  const field = (name: string, input: ReactElement) => (
    <FieldControl isUserField name={name}>
      {input}
    </FieldControl>
  )
  show(
    <>
      {field('city', <FlowTextInput />)}
      {field('gender', <GenderPicker />)}
    </>,
    () => startStore().setSettings({ auth: { genders_list, attributes: { city: { required: true }, ...attributes } } }),
    saved,
  )
  const option = screen.queryByLabelText('Prefer not to say')
  expect(option?.props.accessibilityState.selected).toBe(isChosen)
})

test("a preselected date is shown in the customer's format, but stored in the server's format", () => {
  const form = show(<FlowDatePicker name="since" label="Since" defaultValue="2020-05-17" />)
  expect(form.state().values).toEqual({ since: '2020-05-17' })
  expect(screen.getByRole('button', { name: 'Since' })).toHaveAccessibilityValue({ text: '17.05.2020' })
})

test.each([
  ['a check box in the profile form keeps the saved answer', { isEditMode: true }, true, true],
  ['a check box in the login starts empty, even if it was ticked before', {}, true, false],
  [
    'a check box in the login that a customer has unticked stays empty, even if it is ticked by default',
    { defaultValue: true },
    false,
    false,
  ],
])('%s', (_, props, before, expected) => {
  const name = 'custom_fields.newsletter'
  const form = show(<FlowCheckBox name={name} {...props} />, startStore, { [name]: before })
  expect(form.state().values).toEqual({ [name]: expected })
})

test.each([
  [
    "a step for missing data only asks customers for what their profile lacks, even if the client's defaults differ",
    false,
    undefined,
    { city: '' },
  ],
  ["customers keep their password and data even if a client's button opens a step in which they lack nothing", false, 'Linz', {}],
  ['customers with an anonymous account also choose a password when they register', true, undefined, { password: '', city: '' }],
])('%s', (_, is_device_user, city, expected) => {
  const required = { settings: { required: true } }
  const newsletter = { required: true, type: 'bool', metadata: { default: true } } as const
  const form = show(
    <>
      {['password', 'first_name', 'city'].map(name => (
        <FieldControl key={name} isUserField name={name} {...required}>
          <FlowTextInput />
        </FieldControl>
      ))}
      <FieldControl isUserField name="country" {...required}>
        <FlowCountryPicker defaultValue={{ cca2: 'AT', name: 'Österreich' }} />
      </FieldControl>
      <FieldControl isCustomField name="newsletter" settings={newsletter}>
        <FlowSwitch defaultValue />
      </FieldControl>
      <TermsAndPrivacy />
    </>,
    () => {
      const store = startStore()
      const step = { components: [{ name: 'VisibilityControl', props: { name: 'city' } }] }
      store.setSettings({
        auth: { current_tos_version: 2, attributes: { city: { required: true } } },
        navigation: { screens: { login_screen_0: {}, register_screen_0: step } },
      })
      store.signIn({
        is_device_user,
        name: 'Ida Kern',
        address: { country: 'DE', city },
        custom_fields: [{ key: 'newsletter', value: false }],
        accepted_tos_version: 2,
      })
    },
  )
  expect(form.state().values).toEqual(expected)
})

test('a phone to which the app was copied still has the old profile, but new customers choose a password and accept the terms', () => {
  const form = show(
    <>
      <FieldControl isUserField name="password" settings={{ required: true }}>
        <FlowTextInput />
      </FieldControl>
      <TermsAndPrivacy />
    </>,
    () => {
      const store = startStore()
      store.setSettings({ auth: {}, navigation: { screens: { login_screen_0: {}, register_screen_0: {} } } })
      store.signIn({ accepted_tos_version: 2 })
      store.dispatch(setAccessToken(''))
    },
  )
  expect(form.state().values).toEqual({ password: '', tos: false })
})

test('the Enter key saves a form, even if its last button goes back', () => {
  const form = show(
    <Form>
      <FieldControl isUserField name="city" label="City" settings={{ required: true }}>
        <FlowTextInput autoFocus />
      </FieldControl>
      <FormButton text="Save" actionType="PERFORM_PROFILE_UPDATE" />
      <FormButton text="Cancel" actionType="NAVIGATE_BACK" />
    </Form>,
  )
  fireEvent(screen.getByLabelText('City*'), 'submitEditing')
  // The field is empty, so the form can't be saved.
  expect(form.state().faults).toHaveProperty('city')
})

test("customers can't change their profile while it is being saved, but again if the server refuses it", async () => {
  const { promise: hasAnswered, resolve: respond } = promised<void>()
  serve({ '/users/profile/': () => hasAnswered.then(answerWith(400)) })
  show(
    <Form>
      <FlowTextInput name="last_name" label="Last name" />
      <FormButton testID="save" text="Save" actionType="PERFORM_PROFILE_UPDATE" />
    </Form>,
    () => {
      startStore().signIn({ last_name: 'Berger' })
      registerResources()
    },
  )
  const lastName = () => screen.getByLabelText('Last name').props
  fireEvent.changeText(screen.getByLabelText('Last name'), 'Hubr')
  await act(async () => fireEvent.press(screen.getByTestId('save')))
  expect(lastName().editable).toBe(false)
  await act(async () => respond())
  expect(lastName()).toMatchObject({ editable: true, value: 'Hubr' })
})

test("a password is hidden even if the client's step doesn't name its type", () => {
  show(<FlowTextInput name="password" label="Password" />)
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true)
})

describe('the step for the email address or phone number', () => {
  const authenticateWithPhone = jest.fn(async (_number: string, _options: object): Promise<object> => ({}))

  /** Shows the step with a link that requests another text message. */
  const showStep = () =>
    show(
      <>
        <IdentifierInput testID="identifier" />
        <IdentifierButton testID="next" text="Next" />
        <Link text="Send again" actionType="PERFORM_IDENTIFIER_CHECK" />
      </>,
      () => {
        const store = startStore({ 'tarvik.phone-auth': { authenticateWithPhone } })
        store.setSettings({ auth: { enable_sms_login: true } })
        store.setConfiguration({ providers: { email: { enabled: true } } })
      },
    )
  const identifier = () => screen.getByTestId('identifier').props
  const type = (text: string) => act(async () => fireEvent.changeText(screen.getByTestId('identifier'), text))
  const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)))
  const sendAgain = () => act(async () => fireEvent.press(screen.getByText('Send again')))
  const [mistyped, corrected] = ['+436601000001', '+436601000002']

  beforeEach(() => void authenticateWithPhone.mockClear())
  beforeAll(() => {
    I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
    I18n.locale = 'en'
  })

  test.each([
    ['it has no account', answerWith(404, { is_email: true })],
    ['the server rejects it', answerWith(400)],
    ['the connection is lost', async () => Promise.reject(new TypeError('Failed to fetch'))],
  ])("an email address can't be changed while it is being checked, but again if %s", async (_, answer) => {
    const { promise: hasAnswered, resolve: respond } = promised<void>()
    serve({ '/check-identifier/': () => hasAnswered.then(answer) })
    showStep()
    await type('mila@dorva.exampl')
    await press('next')
    expect(identifier().editable).toBe(false)
    await act(async () => respond())
    expect(identifier()).toMatchObject({ editable: true, value: 'mila@dorva.exampl' })
  })

  test('accepting the terms counts for every text message to the same number, but not for another number', async () => {
    serve({ '/check-identifier/': answerWith(404, { is_phone_number: true }) })
    showStep()
    await type(mistyped)
    for (const button of ['next', 'tosModal.checkbox', 'tosModal.acceptButton']) await press(button)
    await sendAgain()
    await type(corrected)
    await sendAgain()
    expect(authenticateWithPhone.mock.calls).toMatchObject([
      [mistyped, { hasAgreed: true }],
      [mistyped, { hasAgreed: true }],
      [corrected, { hasAgreed: false }],
    ])
  })

  test("a late text message to a mistyped number doesn't replace the code for the corrected one", async () => {
    serve({ '/check-identifier/': answerWith(200, { is_phone_number: true }) })
    const { promise: late, resolve: send } = promised<object>()
    authenticateWithPhone.mockReturnValueOnce(late)
    const form = showStep()
    await type(mistyped)
    await sendAgain()
    expect(authenticateWithPhone).toHaveBeenCalledWith(mistyped, expect.anything())
    await type(corrected)
    const code = { text: '123', isComplete: false, confirm: jest.fn() }
    act(() => form.setCode(code))
    await act(async () => send({ authenticate: jest.fn() }))
    expect(form.state().code).toEqual(code)
  })
})
