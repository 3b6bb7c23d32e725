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
  ['e-mail alone', {}, email, 'entryButtonTextEmail', false, 'identifierScreenDescriptionEmail'],
  [
    'a phone number alone',
    { enable_sms_login: true },
    {},
    'entryButtonTextPhoneNumber',
    false,
    'identifierScreenDescriptionPhoneNumber',
  ],
  ['either', { enable_firebase_phone_auth: true }, email, 'entryButtonText', false, 'identifierScreenDescription'],
  [
    'or another account',
    { enable_facebook_login: true },
    { providers: { ...email.providers, ...facebook } },
    'entryButtonTextEmail',
    true,
    'identifierScreenDescriptionEmail',
  ],
  [
    'another account alone',
    { enable_facebook_login: true },
    { providers: facebook },
    undefined,
    false,
    'identifierScreenDescriptionEmail',
  ],
  ['providers that are off', { oauth_providers: { a: { enabled: false } } }, email, 'entryButtonTextEmail', false, undefined],
])('customers sign in with %s', (_, auth, config, button, hasDivider, description) => {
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

test('the registration asks for the address, then for four fields a step, then for the terms', () => {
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

test('the address step comes for those who have to tell a part of it', () => {
  const attributes = { city: { required_conditions: [{ key: 'user.gender', allowed_values: ['female'] }] } }
  const store = startStore()
  store.setSettings({ auth: { attributes } })
  const isAsked = (gender: string) => isStepNeeded(store.getState(), 'register_screen_1', { gender })
  expect([isAsked('female'), isAsked('male')]).toEqual([true, false])
})

test('the fields of a tree are those that are guarded, each once', () => {
  const personal = ['name', 'gender', 'birthday', 'phone', 'email', 'customer_id', 'password']
  expect(findConfiguredFields([personalDataScreen().components, personalDataScreen().components])).toEqual(personal)
  expect([null, 'text', { name: 'Box' }, { name: 'VisibilityControl' }].flatMap(node => findConfiguredFields(node))).toEqual([])
})

test('only fields that may be changed stand in the profile, and a type that the app does not know stands nowhere', () => {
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

describe('with screens of the client', () => {
  const own = { components: [{ name: 'Text' }] }
  const start = (screens: object, auth = {}) => {
    const store = startStore()
    store.setSettings({ auth, navigation: { screens } })
    return store
  }

  test('without a first screen the generated ones win, and his others stay', () => {
    const { getState } = start({ register_screen_0: own, promo: own, account_edit_screen: own })
    const screens = selectLoginFlowScreens(getState())
    expect(screens.promo).toEqual(own)
    expect(findConfiguredFields(screens.register_screen_0?.components)).toContain('name')
    expect(selectEditModeScreen(getState())).toEqual(own)
    expect(selectLoginFlowScreens(getState())).toBe(screens)
  })

  test("with one, the app's stand in for what he has not designed: the registration as a whole", () => {
    const asks = { components: [{ name: 'VisibilityControl', props: { name: 'name' } }] }
    const { getState } = start({ login_screen_0: own })
    expect(selectLoginFlowScreens(getState()).login_screen_0).toEqual(own)
    expect(selectVisibleRegistrationScreens(getState())).toEqual(['register_screen_0', 'register_screen_1'])
    const designed = start({ login_screen_0: own, register_screen_0: asks })
    expect(selectVisibleRegistrationScreens(designed.getState())).toEqual(['register_screen_0'])
  })

  test('a registration passes the steps with fields, a signed-in customer those that he needs', () => {
    const step = (...names: string[]) => ({ components: names.map(name => ({ name: 'VisibilityControl', props: { name } })) })
    const screens = {
      login_screen_0: own,
      register_screen_2: step('tos'),
      register_screen_0: step('name'),
      register_screen_1: step('city', 'street'),
      register_screen_3: own,
    }
    const store = start(screens, { current_tos_version: 2, attributes: { city: { required: true }, name: { required: true } } })
    expect(selectVisibleRegistrationScreens(store.getState())).toEqual([0, 1, 2].map(step => `register_screen_${step}`))
    store.signIn({ id: 7, name: 'Mila', accepted_tos_version: 1 })
    expect(selectVerificationModeScreens(store.getState())).toEqual(['register_screen_1', 'register_screen_2'])
  })
})
