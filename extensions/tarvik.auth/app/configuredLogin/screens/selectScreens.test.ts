import type { TreeNode } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { startStore } from '../../../test/startStore'
import { findConfiguredFields } from './configuredFields'
import {
  generateDynamicRegisterScreens,
  generateEditScreenFromConfiguration,
  generateLoginFlowConfiguration,
} from './generateScreens'
import { personalDataScreen } from './registrationScreens'
import {
  isStepNeeded,
  selectEditModeScreen,
  selectLoginFlowScreens,
  selectVerificationModeScreens,
  selectVisibleRegistrationScreens,
} from './selectScreens'

const email = { providers: { email: { enabled: true } } }
const field = (key: string, more: Partial<CustomUserField> = {}): CustomUserField => ({ key, name: key, type: 'text', ...more })
const asked = (...keys: string[]) => keys.map(key => field(key, { required: true }))

const idsIn = (tree: unknown): string[] =>
  [tree].flat().flatMap((node: any) => (node ? [node.id, ...idsIn(node.props?.children)] : []))
const findNode = (tree: TreeNode[] = [], id: string): TreeNode | undefined =>
  tree.flatMap(node => (node.id === id ? [node] : (findNode([node.props?.children ?? []].flat(), id) ?? [])))[0]

const facebook = { facebook: { enabled: true } }
const installed = Object.fromEntries(
  ['tarvik.facebook', 'tarvik.firebase', 'tarvik.firebase-phone-auth', 'tarvik.phone-auth'].map(id => [
    id,
    { Button: () => null },
  ]),
)

test.each([
  [
    'ask only for an email address if the client allows nothing else',
    {},
    email,
    'entryButtonTextEmail',
    false,
    'identifierScreenDescriptionEmail',
  ],
  [
    'ask only for a phone number if the client allows nothing else',
    { enable_sms_login: true },
    {},
    'entryButtonTextPhoneNumber',
    false,
    'identifierScreenDescriptionPhoneNumber',
  ],
  [
    'ask for an email address or a phone number if the client allows both',
    { enable_firebase_phone_auth: true },
    email,
    'entryButtonText',
    false,
    'identifierScreenDescription',
  ],
  [
    'offer email and Facebook if the client allows both',
    { enable_facebook_login: true },
    { providers: { ...email.providers, ...facebook } },
    'entryButtonTextEmail',
    true,
    'identifierScreenDescriptionEmail',
  ],
  [
    'have no button for email if the client allows only Facebook',
    { enable_facebook_login: true },
    { providers: facebook },
    undefined,
    false,
    'identifierScreenDescriptionEmail',
  ],
  [
    "don't offer a service that the client has switched off",
    { oauth_providers: { a: { enabled: false } } },
    email,
    'entryButtonTextEmail',
    false,
    undefined,
  ],
])('the login screens %s', (_, auth, config, button, hasDivider, description) => {
  startStore(installed)
  const screens = generateLoginFlowConfiguration(auth, [], config, false)
  const entry = screens.login_screen_0!.components
  const key = button && `loginFlow.${button}`
  expect(findNode(entry, 'login_screen_0.button.main')?.props?.translationKey).toBe(key)
  expect(idsIn(entry).includes('login_screen_0.divider.separatorText')).toBe(hasDivider)
  const identifier = screens.login_screen_1!.components
  expect(idsIn(identifier).includes('login_screen_1.divider.separatorText')).toBe(hasDivider)
  const text = findNode(identifier, 'login_screen_1.text.userLoginScreenDescription')?.props?.translationKey
  if (description) expect(text).toBe(`loginFlow.${description}`)
})

test("the registration asks for the address, then for four of the client's own fields per step, then for the terms", () => {
  const fields = [...asked('a', 'b', 'c', 'd'), field('optional'), field('e', { ask_after_login: true })]
  const screens = generateDynamicRegisterScreens({ attributes: { city: { required: true } } }, fields)
  expect(
    Object.fromEntries(Object.entries(screens).map(([key, { components }]) => [key, findConfiguredFields(components)])),
  ).toEqual({
    register_screen_1: ['country', 'street', 'street_number', 'city', 'city_code', 'state'],
    register_screen_2: ['a', 'b', 'c', 'd'].map(key => `custom_fields.${key}`),
    register_screen_3: ['custom_fields.e'],
    register_screen_4: ['tos'],
  })
  expect(Object.keys(generateDynamicRegisterScreens({}, []))).toEqual(['register_screen_1'])
})

test('the address step is shown only to customers who have to fill in a part of it', () => {
  const attributes = { city: { required_conditions: [{ key: 'user.gender', allowed_values: ['female'] }] } }
  const store = startStore()
  store.setSettings({ auth: { attributes } })
  const isAsked = (gender: string) => isStepNeeded(store.getState(), 'register_screen_1', { gender })
  expect([isAsked('female'), isAsked('male')]).toEqual([true, false])
})

test("the app finds a screen's fields inside a `VisibilityControl`, and lists each only once", () => {
  const personal = ['name', 'gender', 'birthday', 'phone', 'email', 'customer_id', 'password']
  expect(findConfiguredFields([personalDataScreen().components, personalDataScreen().components])).toEqual(personal)
  expect([null, 'text', { name: 'Box' }, { name: 'VisibilityControl' }].flatMap(node => findConfiguredFields(node))).toEqual([])
})

test("the profile form shows the client's own fields only if they are editable and the app knows their type", () => {
  const fields = [
    field('club', { editable: true }),
    field('secret'),
    field('odd', { editable: true, type: 'hologram' as 'text' }),
  ]
  const scroll = findNode(generateEditScreenFromConfiguration(fields).components, 'account_edit_screen.scroll_view')
  expect(idsIn(scroll).filter(id => id?.startsWith('account_edit_screen_0'))).toEqual([
    'account_edit_screen_0.field.club',
    'account_edit_screen_0.input.club',
  ])
})

describe('if the client has screens of its own', () => {
  const clientScreen = { components: [{ name: 'Text' }] }
  const start = (screens: object, auth = {}) => {
    const store = startStore()
    store.setSettings({ auth, navigation: { screens } })
    return store
  }

  test("the client's registration steps are ignored without the screen `login_screen_0`", () => {
    const { getState } = start({ register_screen_0: clientScreen, promo: clientScreen, account_edit_screen: clientScreen })
    const screens = selectLoginFlowScreens(getState())
    expect(screens.promo).toEqual(clientScreen)
    expect(findConfiguredFields(screens.register_screen_0?.components)).toContain('name')
    expect(selectEditModeScreen(getState())).toEqual(clientScreen)
    expect(selectLoginFlowScreens(getState())).toBe(screens)
  })

  test("the client's registration steps replace the app's", () => {
    const asks = { components: [{ name: 'VisibilityControl', props: { name: 'name' } }] }
    const { getState } = start({ login_screen_0: clientScreen })
    expect(selectLoginFlowScreens(getState()).login_screen_0).toEqual(clientScreen)
    expect(selectVisibleRegistrationScreens(getState())).toEqual(['register_screen_0', 'register_screen_1'])
    const designed = start({ login_screen_0: clientScreen, register_screen_0: asks })
    expect(selectVisibleRegistrationScreens(designed.getState())).toEqual(['register_screen_0'])
  })

  test('signed-in customers see only the steps that ask for missing data', () => {
    const step = (...names: string[]) => ({ components: names.map(name => ({ name: 'VisibilityControl', props: { name } })) })
    const screens = {
      login_screen_0: clientScreen,
      register_screen_2: step('tos'),
      register_screen_0: step('name'),
      register_screen_1: step('city', 'street'),
      register_screen_3: clientScreen,
    }
    const store = start(screens, { current_tos_version: 2, attributes: { city: { required: true }, name: { required: true } } })
    expect(selectVisibleRegistrationScreens(store.getState())).toEqual([0, 1, 2].map(step => `register_screen_${step}`))
    store.signIn({ id: 7, name: 'Mila', accepted_tos_version: 1 })
    expect(selectVerificationModeScreens(store.getState())).toEqual(['register_screen_1', 'register_screen_2'])
  })

  test.each([
    [
      "new terms are asked for in the app's own step if the client's steps lack them",
      false,
      1,
      ['device_login_verification_screen'],
    ],
    [
      'customers with an anonymous account see the step with the password, even if nothing is missing',
      true,
      2,
      ['register_screen_1'],
    ],
  ])('%s', (_, is_device_user, accepted_tos_version, expected) => {
    const step = (name: string) => ({ components: [{ name: 'VisibilityControl', props: { name } }, { name: 'TermsAndPrivacy' }] })
    const password = {
      name: 'Box',
      props: { children: [{ name: 'FieldControl', props: { name: 'password', isUserField: true } }] },
    }
    const screens = {
      login_screen_0: clientScreen,
      register_screen_0: step('name'),
      register_screen_1: { components: [password] },
    }
    const store = start(screens, { current_tos_version: 2, attributes: { name: { required: true } } })
    store.signIn({ id: 7, name: 'Mila', is_device_user, accepted_tos_version })
    expect(selectVerificationModeScreens(store.getState())).toEqual(expected)
  })
})
