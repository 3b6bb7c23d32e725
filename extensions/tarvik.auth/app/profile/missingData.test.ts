import { getBuildConfig } from '@app/settings'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { startStore } from '../../test/startStore'
import { checkPlaceCategories } from '../fields/emptyCategories'
import { isFieldRequired } from './conditions'
import { areTermsMissing, findMissingData, getMissingAuthData } from './missingData'
import { setProgressiveProfilingMetadata } from './progressiveProfiling'

const field = (key: string, more: Partial<CustomUserField> = {}): CustomUserField => ({ key, name: key, type: 'text', ...more })
const cityFor = (key: string, ...allowed_values: unknown[]) => ({
  attributes: { city: { required_conditions: [{ key, allowed_values }] } },
})

test.each<[string, Partial<UserProfile>, object, string[] | undefined]>([
  [
    'lists empty required fields in a fixed order',
    { id: 1, email: 'a@b.c' },
    { attributes: { phone: { required: true }, email: { required: true }, name: { required: true } } },
    ['name', 'phone'],
  ],
  [
    'reads address fields from the address',
    { id: 1, address: { city: 'Linz' } },
    { attributes: { city: { required: true }, street: { required: true } } },
    ['street'],
  ],
  [
    'accepts every number except 0 as an answer',
    { id: 1, gender: 2 as any, customer_id: 0 as any },
    { attributes: { gender: { required: true }, customer_id: { required: true } } },
    ['customer_id'],
  ],
  [
    'does not ask if there are conditions and none is met, even if the field is required',
    { id: 1 },
    { attributes: { city: { required: true, required_conditions: [] } } },
    undefined,
  ],
  ['asks if a condition on the profile is met', { id: 1, gender: 'f' }, cityFor('user.gender', 'f', 'm'), ['city']],
  [
    'does not ask if the value has another type',
    { id: 1, custom_fields: [{ key: 'club', value: '1' }] },
    cityFor('custom_user_field.club', 1),
    undefined,
  ],
  [
    'reads the country of a condition from the profile, not from the address',
    { id: 1, address: { country: 'AT' } },
    cityFor('user.country', 'AT'),
    undefined,
  ],
  ['treats a missing value as an empty text', { id: 1 }, cityFor('custom_user_field.club', ''), ['city']],
  [
    'asks for an e-mail address if the customer cannot be reached',
    { id: 1 },
    { user_verification_field_required: true },
    ['email'],
  ],
  [
    'does not ask for an e-mail address if there is a phone number',
    { id: 1, phone_number: '+43 1' },
    { user_verification_field_required: true },
    undefined,
  ],
])('%s', (_, user, settings, userAttributes) => {
  expect(findMissingData(user, settings)).toEqual(userAttributes ? { userAttributes } : {})
})

test('in custom fields, 0 and false count as answers, and `required_conditions` have no effect', () => {
  const fields = ['zero', 'no', 'blank', 'absent'].map(key => field(key, { required: true }))
  const conditional = field('conditional', { required_conditions: [{ key: 'user.id', allowed_values: [1] }] })
  const custom_fields = [
    { key: 'zero', value: 0 },
    { key: 'no', value: false },
    { key: 'blank', value: '' },
  ]
  expect(findMissingData({ id: 1, custom_fields }, {}, [...fields, conditional])).toEqual({
    customUserFields: ['blank', 'absent'],
  })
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

test.each<[string, boolean, object, object, string[], boolean]>([
  ["the app's steps of the configured login ask for everything", true, {}, {}, ['name', 'city'], true],
  [
    "the app's steps also do so if the client has configured only the first screen",
    true,
    {},
    configured(),
    ['name', 'city'],
    true,
  ],
  ["the client's steps ask for the fields in them", true, {}, configured(guard('city')), ['city'], false],
  [
    "the client's steps do not ask for fields that only new customers see",
    true,
    {},
    configured(guard('city', 'NOT_USER'), guard('tos')),
    [],
    true,
  ],
  ["the app's classic steps ask for everything", false, {}, {}, ['name', 'city'], true],
  [
    "the client's classic steps ask for the fields that they list",
    false,
    { signup_steps: signupSteps('first_name', 'email') },
    {},
    ['name'],
    true,
  ],
  [
    "the client's layout of a group asks for the fields that it shows",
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
    true,
  ],
])('only fields that a step asks for count as missing: %s', (_, isFlow, auth, navigation, userAttributes, areTermsAsked) => {
  getBuildConfig().auth = { login_flow: { enabled: isFlow } }
  const store = startStore()
  const attributes = { name: { required: true }, city: { required: true } }
  store.setSettings({ auth: { current_tos_version: 2, attributes, ...auth }, navigation })
  store.signIn({ id: 7, accepted_tos_version: 1 })
  expect(getMissingAuthData(store.getState()).userAttributes ?? []).toEqual(userAttributes)
  expect(areTermsMissing(store.getState())).toBe(areTermsAsked)
})

test('does not ask for a place if the app has none', () => {
  const place = field('favourite', { type: 'location', required: true, metadata: { shop_category_id: 10 } })
  startStore()
  expect(findMissingData({ id: 1 }, {}, [place])).toEqual({})
  startStore({ 'tarvik.locations': { LocationPickerModal: () => null } })
  expect(findMissingData({ id: 1 }, {}, [place])).toEqual({ customUserFields: ['favourite'] })
})

test('does not ask for a place from an empty category', async () => {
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

test('asks for an optional field as often as the client wants, with the configured number of days in between', async () => {
  await AsyncStorageUtils.removeItem('progressive_profiling')
  const settings = {
    attributes: { city: { ask_after_login: true }, gender: { ask_after_login: true, ask_again_after: 7, max_ask_count: 2 } },
  }
  const asked = () => findMissingData({ id: 1 }, settings).userAttributes
  const clock = jest.spyOn(Date, 'now')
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
    clock.mockRestore()
  }
})

const ifMember = { required: true, required_conditions: [{ key: 'custom_user_field.member', allowed_values: [true] }] }
test.each([
  ['without conditions `required` decides', { required: true }, {}, null, true],
  ['an empty list of conditions makes a field optional', { required: true, required_conditions: [] }, {}, null, false],
  ['for new customers, conditions look at the form', ifMember, { 'custom_fields.member': true }, null, true],
  ['conditions look at the value of an entered record', ifMember, { 'custom_fields.member': { value: true } }, null, true],
  ['for known customers, conditions look at the profile', ifMember, { 'custom_fields.member': true }, { id: 1 }, false],
])("a field's settings decide whether it is required: %s", (_, settings, values, user, expected) => {
  expect(isFieldRequired(settings, values, user)).toBe(expected)
})
