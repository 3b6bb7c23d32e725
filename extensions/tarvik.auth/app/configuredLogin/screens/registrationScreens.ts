import type { TreeNode } from '@app/framework'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import type { FieldName } from '../../fields/profileFields'
import type { Visibility } from '../fields/visibility'
import {
  belowField,
  box,
  conditional,
  inset,
  type LoginFlowScreen,
  newOrMissing,
  nextButton,
  node,
  plainText,
  progressStep,
  requiredMark,
  screenTitle,
  sectionTitle,
  userField,
} from './nodes'

// The steps of a registration. Signed-in customers see only the steps that ask for missing data.

/** Returns the step's content and the "next" button, connected as a form. */
const form = (id: string, screen: string, content: TreeNode[], actionType?: string) =>
  node(id, 'Form', {}, [box(`${screen}.box.main`, content, { marginTop: 15 }), nextButton(screen, actionType)])

const greeting = (key: 'entryRegisterScreen' | 'entryVerificationScreen', audience: Visibility, more: TreeNode[] = []) =>
  node(`register_screen_0.visibility.${key}`, 'VisibilityControl', audience, [
    screenTitle(`register_screen_0.text.${key}Title`, `loginFlow.${key}Title`, { ...inset, marginTop: 15 }),
    plainText(`register_screen_0.text.${key}Description`, `loginFlow.${key}Description`, { ...inset, marginBottom: 15 }),
    ...more,
  ])

/** Customers without an account, or with only an anonymous account for their device. */
const newcomers: Visibility = { conditions: [{ name: 'NOT_USER' }, { name: 'DEVICE_USER' }] }
const customers: Visibility = {
  conditions: [
    { name: 'USER' },
    { name: 'VALUE_CHECK', metadata: { fieldName: 'is_device_user', values: [true], match: false } },
  ],
  conditionsResolution: 'AND',
}

/** Only customers who register with an email address need a password, those with a phone number don't. */
const passwordConditions = [{ name: 'FIELD_REQUIRED', metadata: { fieldName: 'email' } }]
const newPassword = { settings: { required: true, validators: {} } }

export function personalDataScreen(): LoginFlowScreen {
  const screen = 'register_screen_0'
  const field = (name: FieldName) => conditional(screen, name, [userField(screen, name)])
  const names = [userField(screen, 'first_name'), userField(screen, 'last_name')]
  const password = userField(screen, 'password', { type: 'newPassword' }, newPassword)
  const content = [
    progressStep(),
    sectionTitle(`${screen}.text.personalDataSectionTitle`, 'loginFlow.personalDataSectionTitle'),
    conditional(screen, 'name', names, newOrMissing, 'first_name'),
    field('gender'),
    field('birthday'),
    field('phone'),
    field('email'),
    field('customer_id'),
    conditional(screen, 'password', [password], passwordConditions),
    requiredMark(screen),
  ]
  return {
    navigationOptions: {},
    components: [
      greeting('entryRegisterScreen', newcomers, [node(`${screen}.text.typedEmail`, 'TypedEmail', { containerStyle: inset })]),
      greeting('entryVerificationScreen', customers),
      form(`${screen}.text.form`, screen, content),
    ],
  }
}

const address: FieldName[] = ['country', 'street', 'street_number', 'city', 'city_code', 'state']

export function addressScreen(): LoginFlowScreen {
  const screen = 'register_screen_1'
  const content = [
    progressStep(),
    sectionTitle(`${screen}.text.addressDataSectionTitle`, 'loginFlow.addressDataSectionTitle'),
    plainText(`${screen}.text.addressDataSectionDescription`, 'loginFlow.addressDataSectionDescription', { marginBottom: 20 }),
    ...address.map(name => conditional(screen, name, [userField(screen, name)])),
    requiredMark(screen),
  ]
  return { navigationOptions: {}, components: [form(`${screen}.form`, screen, content)] }
}

export function termsScreen(): LoginFlowScreen {
  const screen = 'register_screen_terms'
  const terms = [
    sectionTitle(`${screen}.text.legalAgreementSectionTitle`, 'loginFlow.legalAgreementSectionTitle'),
    node(`${screen}.input.terms`, 'TermsAndPrivacy'),
  ]
  const content = [
    progressStep(),
    conditional(screen, 'tos', terms, newOrMissing, 'terms'),
    requiredMark(screen, { marginTop: 20 }),
  ]
  return { navigationOptions: {}, components: [form(`${screen}.form`, screen, content)] }
}

const inputs = new Map<string, [name: string, props?: object]>([
  ['bool', ['Switch']],
  ['select', ['Select']],
  ['date', ['Date']],
  ['text', ['TextInput']],
  ['number', ['TextInput', { type: 'number' }]],
  ['location', ['LocationPicker']],
])

/** Returns one of the client's own fields, or undefined if the app doesn't know its type. */
export function customField({ key, type, metadata }: CustomUserField, screen: string, more: object = {}): TreeNode | undefined {
  const [input, inputProps] = inputs.get(type) ?? []
  if (!input) return undefined
  const { containerStyle } = metadata?.description ? { containerStyle: { marginBottom: 5 } } : belowField
  return node(`${screen}.field.${key}`, 'FieldControl', { isCustomField: true, name: key, containerStyle, ...more }, [
    node(`${screen}.input.${key}`, input, inputProps),
  ])
}

/** Returns a step for data that the server requires, but that no other step asks for. `questions` are the client's own fields. */
export function furtherDataScreen(screen: string, fields: FieldName[], questions: CustomUserField[]): LoginFlowScreen {
  // The conditions of a question no longer count, because the server demands an answer.
  const required = { required: true, required_conditions: undefined }
  const content = [
    sectionTitle(`${screen}.text.title`, 'loginFlow.personalDataSectionTitle'),
    ...fields.map(name => userField(screen, name, {}, { settings: { required: true } })),
    ...questions.flatMap(question => customField(question, screen, { settings: { ...question, ...required } }) ?? []),
    requiredMark(screen),
  ]
  return { navigationOptions: {}, components: [form(`${screen}.form`, screen, content, 'PERFORM_VERIFICATION')] }
}

export function customFieldsScreen(fields: CustomUserField[], screen: string): LoginFlowScreen {
  const questions = fields.flatMap(definition => {
    const field = customField(definition, screen)
    return field ? [conditional(screen, definition.key, [field])] : []
  })
  const content = [
    progressStep(),
    sectionTitle(`${screen}.text.genericDataSectionTitle`, 'loginFlow.genericDataSectionTitle'),
    plainText(`${screen}.text.genericDataSectionDescription`, 'loginFlow.genericDataSectionDescription', { marginBottom: 20 }),
    ...questions,
    requiredMark(screen),
  ]
  return { components: [form(`${screen}.form`, screen, content)] }
}
