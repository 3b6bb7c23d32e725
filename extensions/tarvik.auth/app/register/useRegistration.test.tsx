import { loaded } from '@app/resources'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import * as navigate from 'brivola.navigation/app/routing/navigate'
import { asSecret } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { CUSTOM_FIELD } from '../fields/customUserFields'
import type { GroupLayout } from '../fields/fieldGroups'
import { registerResources } from '../state/resources'
import { CUSTOM_USER_FIELDS_SCHEMA } from '../state/schemas'
import { t } from '../texts'
import { canDraw, GroupedField } from './GroupedFields'
import { fieldsOfStep, TERMS } from './signupSteps'
import { useRegistration } from './useRegistration'

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>

function openRegistration(signupMode: boolean, layouts: GroupLayout[] = []) {
  const options = { params: { signupMode }, markRequiredFields: false, canDraw: () => true, layouts }
  const { result } = renderHook(() => useRegistration(options), { wrapper })
  return {
    shown() {
      const { steps, stepIndex, task, values } = result.current
      const { userFields, customFields } = fieldsOfStep(steps[stepIndex], task, values)
      return [...Object.keys(userFields), ...customFields.map(({ key }) => key)]
    },
    switchOn: (key: string) => {
      const field = result.current.task.customFields.find(one => one.key === key)!
      act(() => result.current.changeCustomField(field, true))
    },
    enter: (answers: Parameters<typeof result.current.change>[0]) => act(() => result.current.change(answers)),
    send: () => act(async () => result.current.next()),
  }
}

test('if the server demands a name, the registration asks for the first and the last name', async () => {
  startStore().setSettings({ auth: { attributes: { name: { required: false } } } })
  registerResources()
  serve({ '/users/create/': answerWith(400, { name: ['This field is required.'] }) })
  const form = openRegistration(true)
  const email = 'mila@dorva.example'
  form.enter({ email, email_repeat: email, password: 'long-enough', tosAccepted: true })
  await form.send()
  expect(form.shown()).toEqual(['email', 'email_repeat', 'password', 'first_name', 'last_name'])
})

test('customers who register again although their account has no password can enter the code that the server has sent', async () => {
  startStore().setSettings({ auth: { attributes: { name: { required: false } } } })
  registerResources()
  serve({
    '/users/create/': answerWith(400, { code: 'USER_ALREADY_EXISTS' }),
    '/users/token/': answerWith(400, { code: 'REQUEST_EMAIL_OTP' }),
  })
  const open = jest.spyOn(navigate, 'navigateTo').mockImplementation()
  const form = openRegistration(true)
  const email = 'nora@dorva.example'
  form.enter({ email, email_repeat: email, password: 'long-enough', tosAccepted: true })
  await form.send()
  expect(open).toHaveBeenCalledWith('tarvik.auth.OTPScreen', expect.objectContaining({ verifyOnly: true }))
})

test('if the server demands an answer to a hidden question, even with a mere code, the question appears', async () => {
  const store = startStore()
  registerResources()
  const keys = ['news', 'sms']
  const attributes = keys.map(key => ({ key, type: 'custom_user_field' }))
  store.setSettings({ auth: { signup_steps: [{ groups: [{ componentKey: 'contact', attributes }] }] } })
  const definitions = keys.map(key => ({ key, name: key, type: 'bool', required: true }))
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, { data: { attributes: definitions } }))
  store.signIn({ id: 7 })
  serve({ '/users/profile/': answerWith(400, { sms: ['REQUIRED'] }) })
  const requirements = [{ key: 'custom_user_field.news', allowed_values: [true] }]
  const components = [{ props: { key: 'news' } }, { props: { key: 'sms' }, requirements }]
  const form = openRegistration(false, [{ key: 'contact', props: { children: [{ components }] } }])
  expect(form.shown()).toEqual(['news'])
  await form.send()
  expect(form.shown()).toEqual(['news', 'sms'])
})

test('customers can skip a question that the client only requires from others', async () => {
  const store = startStore()
  registerResources()
  const required_conditions = [{ key: 'custom_user_field.club', allowed_values: ['gold'] }]
  const question = { key: 'why', name: 'Why?', type: 'text', required: true, required_conditions, ask_after_login: true }
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, { data: { attributes: [question] } }))
  store.setSettings({ auth: {} })
  store.signIn({ id: 7 })
  const fetch = serve({ '/users/profile/': answerWith(200, {}) })
  const form = openRegistration(false)
  expect(form.shown()).toEqual(['why'])
  await form.send()
  expect(fetch).toHaveBeenCalled()
})

test('an answer must match the regular expression of its question, even if a profile field has the same key', async () => {
  dev.reset()
  const store = startStore()
  registerResources()
  const validators = { enabled: true, regex: '^[A-Z]', error_message: 'Begin with a capital, please' }
  const dog = { key: 'first_name', name: "Your dog's name", type: 'text', required: true, validators }
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, { data: { attributes: [dog] } }))
  store.setSettings({ auth: {} })
  store.signIn({ id: 7 })
  const fetch = serve({ '/users/profile/': answerWith(200) })
  const form = openRegistration(false)
  form.enter({ customUserFields: { first_name: 'rex' } })
  await form.send()
  expect(dev.alert.shown?.message).toBe(validators.error_message)
  expect(fetch).not.toHaveBeenCalled()
})

test('customers who need an email address for the newsletter can enter it, even if the client asks for none', () => {
  dev.reset()
  const store = startStore()
  registerResources()
  const requirements = { email: { action_text: 'Enter address' } }
  const news = { key: 'news', name: 'News', type: 'bool', required: true, metadata: { requirements } }
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, { data: { attributes: [news] } }))
  store.setSettings({ auth: {} })
  store.signIn({ id: 7 })
  const form = openRegistration(false)
  form.switchOn('news')
  act(() => dev.alert.press('Enter address'))
  expect(form.shown()).toEqual(['email', 'news'])
})

test('a switch that needs an email address stays off until the customer has entered one', () => {
  dev.reset()
  const store = startStore()
  registerResources()
  const news = { key: 'news', name: 'News', type: 'bool', required: true, metadata: { requirements: { email: {} } } }
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, { data: { attributes: [news] } }))
  store.setSettings({ auth: {} })
  store.signIn({ id: 7 })
  function Questions() {
    const registration = useRegistration({ params: { signupMode: false }, markRequiredFields: false, canDraw, layouts: [] })
    const part = { registration, look: {}, style: {} as never }
    return [{ key: 'email' }, { key: 'news', type: CUSTOM_FIELD }].map(attribute => (
      <GroupedField key={attribute.key} attribute={attribute} {...part} />
    ))
  }
  render(<Questions />, { wrapper })
  const isOn = () => Boolean(screen.queryByRole('switch', { name: 'News', checked: true }))
  const pressSwitch = () => fireEvent(screen.getByRole('switch', { name: 'News' }), 'valueChange', !isOn())
  pressSwitch()
  expect([isOn(), dev.alert.shown?.title]).toEqual([false, t('registerScreen.customUserFieldRequirementTitle')])
  fireEvent.changeText(screen.getByTestId('auth.input.email'), 'ida@dorva.example')
  pressSwitch()
  expect(isOn()).toBe(true)
  pressSwitch()
  expect(isOn()).toBe(false)
})

test("customers who change their country while they register have to accept that country's terms, too", () => {
  const store = startStore()
  registerResources()
  const moveTo = (country: string) => store.setSettings({ auth: { tos_checkboxes: [{ description: country }] } })
  function Terms() {
    const registration = useRegistration({ params: {}, markRequiredFields: false, canDraw, layouts: [] })
    return <GroupedField attribute={{ key: TERMS }} registration={registration} look={{}} style={{} as never} />
  }
  moveTo('AT')
  const { unmount } = render(<Terms />, { wrapper })
  fireEvent.press(screen.getByRole('switch', { name: 'AT' }))
  act(() => moveTo('DE'))
  expect(screen.getByRole('switch', { name: 'DE', checked: false })).toBeTruthy()
  unmount()
  render(<Terms />, { wrapper })
  expect(screen.getByRole('switch', { name: 'DE', checked: false })).toBeTruthy()
  act(() => moveTo('AT'))
  expect(screen.getByRole('switch', { name: 'AT', checked: true })).toBeTruthy()
})

test("a consent in a client's own login is only valid for the terms of that country", () => {
  const store = startStore()
  registerResources()
  store.setSettings({ auth: { terms_file: '/terms-at.html' } })
  const options = { params: { hasAgreed: true }, markRequiredFields: false, canDraw, layouts: [] }
  const { result } = renderHook(() => useRegistration(options), { wrapper })
  expect(result.current.values.tosAccepted).toBe(true)
  act(() => store.setSettings({ auth: { terms_file: '/terms-de.html' } }))
  expect(result.current.values.tosAccepted).toBe(false)
})

test.each([
  ["customers of a client's own login accept the terms before they register", false],
  ["customers who have accepted the terms in a client's own login aren't asked again", true],
])('%s', async (_, hasAgreed) => {
  startStore().setSettings({ auth: { attributes: { name: { required: false }, city: null } } })
  registerResources()
  const fetch = serve({ '/users/login/': answerWith(400) })
  const customLoginConfig = asSecret({ email: 'ida@dorva.example', password: 'long-enough', card_number: '77009999' })
  const options = { params: { customLoginConfig, hasAgreed }, markRequiredFields: false, canDraw, layouts: [] }
  const { result } = renderHook(() => useRegistration(options), { wrapper })
  await act(async () => undefined)
  expect(result.current.tosModal.visible).toBe(!hasAgreed)
  expect(fetch).toHaveBeenCalledTimes(hasAgreed ? 1 : 0)
})

test.each([
  ['customers with an anonymous account keep it when they register', { email: 'ida@dorva.example' }, '/users/profile/'],
  ['without an email address or phone number, they get another one, because this one would stay anonymous', {}, '/users/login/'],
])('%s', async (_, contact, address) => {
  const store = startStore()
  const signup_steps = [{ groups: [{ attributes: [{ key: 'city' }] }] }]
  store.setSettings({ auth: { signup_steps, attributes: { city: { required: true } } } })
  store.signIn({ is_device_user: true })
  registerResources()
  const fetch = serve({ [address]: answerWith(400) })
  const customLoginConfig = asSecret({ card_number: '77009999', ...contact })
  const options = { params: { customLoginConfig, hasAgreed: true }, markRequiredFields: false, canDraw, layouts: [] }
  const { result } = renderHook(() => useRegistration(options), { wrapper })
  act(() => result.current.change({ city: 'Linz' }))
  await act(async () => result.current.next())
  const sent = fetch.mock.calls.filter(([, options]) => JSON.stringify(options).includes('Linz'))
  expect(sent.map(([url]) => url)).toEqual([expect.stringContaining(address)])
})
