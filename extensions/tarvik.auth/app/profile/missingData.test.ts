import { loaded } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { startStore } from '../../test/startStore'
import { checkPlaceCategories } from '../fields/emptyCategories'
import { CUSTOM_USER_FIELDS_SCHEMA } from '../state/schemas'
import { isFieldRequired } from './conditions'
import { findMissingData, getMissingAuthData } from './missingData'
import { setProgressiveProfilingMetadata } from './progressiveProfiling'

const field = (key: string, more: Partial<CustomUserField> = {}): CustomUserField => ({ key, name: key, type: 'text', ...more })
const cityFor = (key: string, ...allowed_values: unknown[]) => ({
  attributes: { city: { required_conditions: [{ key, allowed_values }] } },
})

test.each<[string, Partial<UserProfile>, object, string[] | undefined]>([
  [
    'missing required fields are listed in a fixed order',
    { id: 1, email: 'a@b.c' },
    { attributes: { phone: { required: true }, email: { required: true }, name: { required: true } } },
    ['name', 'phone'],
  ],
  [
    "customers aren't asked for a city that is already in their address",
    { id: 1, address: { city: 'Linz' } },
    { attributes: { city: { required: true }, street: { required: true } } },
    ['street'],
  ],
  [
    'a customer id of 0 counts as missing',
    { id: 1, gender: 2 as any, customer_id: 0 as any },
    { attributes: { gender: { required: true }, customer_id: { required: true } } },
    ['customer_id'],
  ],
  [
    "customers aren't asked for a required field with an empty list of conditions",
    { id: 1 },
    { attributes: { city: { required: true, required_conditions: [] } } },
    undefined,
  ],
  [
    "customers are asked for a field if their profile meets the field's condition",
    { id: 1, gender: 'f' },
    cityFor('user.gender', 'f', 'm'),
    ['city'],
  ],
  [
    'a condition that allows the number 1 is not met by the string "1"',
    { id: 1, custom_fields: [{ key: 'club', value: '1' }] },
    cityFor('custom_user_field.club', 1),
    undefined,
  ],
  [
    "a condition on the country ignores the customer's postal address",
    { id: 1, address: { country: 'AT' } },
    cityFor('user.country', 'AT'),
    undefined,
  ],
  ['a missing answer meets a condition that allows an empty answer', { id: 1 }, cityFor('custom_user_field.club', ''), ['city']],
  [
    'customers without a phone number are asked for their email address',
    { id: 1 },
    { user_verification_field_required: true },
    ['email'],
  ],
  [
    "customers with a phone number aren't asked for their email address",
    { id: 1, phone_number: '+43 1' },
    { user_verification_field_required: true },
    undefined,
  ],
])('%s', (_, user, settings, userAttributes) => {
  expect(findMissingData(user, settings)).toEqual(userAttributes ? { userAttributes } : {})
})

test("customers aren't asked again for one of the client's own fields if they answered 0 or false", () => {
  const fields = ['zero', 'no', 'blank', 'absent'].map(key => field(key, { required: true }))
  const custom_fields = [
    { key: 'zero', value: 0 },
    { key: 'no', value: false },
    { key: 'blank', value: '' },
  ]
  expect(findMissingData({ id: 1, custom_fields }, {}, fields)).toEqual({ customUserFields: ['blank', 'absent'] })
})

test('a custom profile field stays optional even if its condition is met', () => {
  const conditional = field('conditional', { required_conditions: [{ key: 'user.id', allowed_values: [1] }] })
  expect(findMissingData({ id: 1 }, {}, [conditional])).toEqual({})
})

test("customers without children aren't asked for a child's birthday", () => {
  const required_conditions = [{ key: 'custom_user_field.has_children', allowed_values: [true] }]
  const birthday = field('child_birthday', { required: true, required_conditions })
  const askedWith = (value: boolean) =>
    findMissingData({ id: 1, custom_fields: [{ key: 'has_children', value }] }, {}, [birthday]).customUserFields
  expect([askedWith(true), askedWith(false)]).toEqual([['child_birthday'], undefined])
})

test('customers are asked for a required custom field even if the server sends an empty list of conditions with it', () => {
  const club = field('club', { required: true, required_conditions: [] })
  expect(findMissingData({ id: 1 }, {}, [club])).toEqual({ customUserFields: ['club'] })
})

const guard = (name: string, ...conditions: string[]) => ({
  components: [
    {
      name: 'VisibilityControl',
      props: { name, ...(conditions.length && { conditions: conditions.map(one => ({ name: one })) }) },
    },
  ],
})
const configured = (...steps: object[]) => ({
  screens: { login_screen_0: {}, ...Object.fromEntries(steps.map((step, index) => [`register_screen_${index}`, step])) },
})
const signupSteps = (...keys: string[]) => [{ groups: [{ attributes: keys.map(key => ({ key })) }] }]

test.each<[string, boolean, object, object, string[]]>([
  ['by default, the configured login asks for everything that the profile lacks', true, {}, {}, ['name', 'city']],
  [
    'customers are asked for all missing fields if the client has configured no registration steps',
    true,
    {},
    configured(),
    ['name', 'city'],
  ],
  [
    "if the client has configured the login's steps, customers are only asked for the fields in them",
    true,
    {},
    configured(guard('city')),
    ['city'],
  ],
  [
    "signed-in customers aren't asked for fields that are only for new customers",
    true,
    {},
    configured(guard('city', 'NOT_USER'), guard('tos')),
    [],
  ],
  ["the app's own steps of the classic login ask for all missing fields", false, {}, {}, ['name', 'city']],
  [
    "the classic login asks only for missing fields that the client's steps contain",
    false,
    { signup_steps: signupSteps('first_name', 'email') },
    {},
    ['name'],
  ],
  [
    "the classic login asks only for missing fields that the client's layout shows",
    false,
    {
      register_screen_name: 'GroupedRegisterScreen',
      signup_steps: [{ groups: [{ componentKey: 'about', attributes: [{ key: 'name' }, { key: 'city' }] }] }],
    },
    {
      screens: {
        groupedRegisterScreen: {
          components: [{ key: 'about', props: { children: [{ components: [{ props: { key: 'city' } }] }] } }],
        },
      },
    },
    ['city'],
  ],
])('%s', (_, isFlow, auth, navigation, userAttributes) => {
  getBuildConfig().auth = { login_flow: { enabled: isFlow } }
  const store = startStore()
  const attributes = { name: { required: true }, city: { required: true } }
  store.setSettings({ auth: { current_tos_version: 2, attributes, ...auth }, navigation })
  store.signIn({ id: 7, accepted_tos_version: 1 })
  expect(getMissingAuthData(store.getState()).userAttributes ?? []).toEqual(userAttributes)
})

test('a question that depends on the answer to a hidden question is not asked either', () => {
  const keys = ['news', 'sms', 'evenings']
  const components = keys.map((key, index) => ({
    props: { key },
    requirements: index ? [{ key: `custom_user_field.${keys[index - 1]}`, allowed_values: [true] }] : [],
  }))
  const store = startStore()
  store.setSettings({
    auth: {
      register_screen_name: 'GroupedRegisterScreen',
      signup_steps: [
        { groups: [{ componentKey: 'contact', attributes: keys.map(key => ({ key, type: 'custom_user_field' })) }] },
      ],
    },
    navigation: {
      screens: { groupedRegisterScreen: { components: [{ key: 'contact', props: { children: [{ components }] } }] } },
    },
  })
  const definitions = keys.map(key => field(key, { type: 'bool', required: true }))
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, { data: { attributes: definitions } }))
  store.signIn({ id: 7 })
  expect(getMissingAuthData(store.getState())).toEqual({ customUserFields: keys })
  store.signIn({ id: 7, custom_fields: [{ key: 'news', value: false }] })
  expect(getMissingAuthData(store.getState())).toEqual({})
})

test("customers aren't asked for their favourite place in apps without places", () => {
  const place = field('favourite', { type: 'location', required: true, metadata: { shop_category_id: 10 } })
  startStore()
  expect(findMissingData({ id: 1 }, {}, [place])).toEqual({})
  startStore({ 'tarvik.locations': { LocationPickerModal: () => null } })
  expect(findMissingData({ id: 1 }, {}, [place])).toEqual({ customUserFields: ['favourite'] })
})

test("customers aren't asked for their favourite place if its category is empty", async () => {
  const inCategory = (shop_category_id: number) =>
    field(`place-${shop_category_id}`, { type: 'location', required: true, metadata: { shop_category_id } })
  const hasPlaces = async (category: number) => {
    if (category === 3) throw new Error('No answer')
    return category === 1
  }
  startStore({ 'tarvik.locations': { LocationPickerModal: () => null, hasPlaces } })
  const fields = [1, 2, 3].map(inCategory)
  await checkPlaceCategories(fields)
  expect(findMissingData({ id: 1 }, {}, fields)).toEqual({ customUserFields: ['place-1', 'place-3'] })
  expect(checkPlaceCategories(fields)).toBeUndefined()
})

test('customers are asked for an optional field only as often as the client wants', async () => {
  await AsyncStorageUtils.removeItem('progressive_profiling')
  const settings = {
    attributes: { city: { ask_after_login: true }, gender: { ask_after_login: true, ask_again_after: 7, max_ask_count: 2 } },
  }
  const asked = () => findMissingData({ id: 1 }, settings).userAttributes
  jest.useFakeTimers({ now: new Date(2024, 5, 1, 12), doNotFake: ['nextTick', 'setImmediate'] })
  try {
    expect(asked()).toEqual(['gender', 'city'])
    await setProgressiveProfilingMetadata({ userAttributes: ['gender', 'city'] })
    expect(asked()).toBeUndefined()
    jest.setSystemTime(new Date(2024, 5, 8, 11))
    expect(asked()).toBeUndefined()
    jest.setSystemTime(new Date(2024, 5, 8, 13))
    expect(asked()).toEqual(['gender'])
    await setProgressiveProfilingMetadata({ userAttributes: ['gender'] })
    jest.setSystemTime(new Date(2025, 1, 1))
    expect(asked()).toBeUndefined()
  } finally {
    jest.useRealTimers()
  }
})

const ifMember = { required: true, required_conditions: [{ key: 'custom_user_field.member', allowed_values: [true] }] }
test.each([
  ['a field without conditions is required if its settings say so', { required: true }, {}, null, true],
  ['a field with an empty list of conditions is optional', { required: true, required_conditions: [] }, {}, null, false],
  ["a new customer's answer can make another field required", ifMember, { 'custom_fields.member': true }, null, true],
  [
    "a new customer's choice from a list can make another field required",
    ifMember,
    { 'custom_fields.member': { value: true } },
    null,
    true,
  ],
  [
    "a signed-in customer's unsaved answer can't make another field required",
    ifMember,
    { 'custom_fields.member': true },
    { id: 1 },
    false,
  ],
])('%s', (_, settings, values, user, expected) => {
  expect(isFieldRequired(settings, values, user)).toBe(expected)
})
