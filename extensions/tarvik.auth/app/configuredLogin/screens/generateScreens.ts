import type { ExtensionSettings } from '@app/settings/configuration'
import type { AuthSettings } from '@app/settings/server'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { addressFields } from '../../fields/profileFields'
import { offerOf } from '../../login/loginOptions'
import { profileFormFields } from '../../profile/profileFormFields'
import { hasAddressFields } from '../../profile/progressiveProfiling'
import { entryScreen, identifierScreen, passwordScreen, phoneCodeScreen } from './entryScreens'
import { box, inset, type LoginFlowScreen, type LoginFlowScreenConfig, node, userField } from './nodes'
import { addressScreen, customField, customFieldsScreen, personalDataScreen, termsScreen } from './registrationScreens'

const FIELDS_A_STEP = 4

/** Generates the steps that follow the personal data: the address, the client's own fields, the terms. */
export function generateDynamicRegisterScreens(auth: AuthSettings, fields: CustomUserField[]): LoginFlowScreenConfig {
  const asked = fields.filter(({ required, ask_after_login }) => required || ask_after_login)
  const steps: ((screen: string) => LoginFlowScreen)[] = hasAddressFields(auth.attributes) ? [addressScreen] : []
  for (let at = 0; at < asked.length; at += FIELDS_A_STEP) {
    steps.push(screen => customFieldsScreen(asked.slice(at, at + FIELDS_A_STEP), screen))
  }
  steps.push(termsScreen)
  const named = steps.map((build, index) => [`register_screen_${index + 1}`, build(`register_screen_${index + 1}`)])
  return Object.fromEntries(named)
}

let kept: LoginFlowScreenConfig | undefined

/**
 * Generates the app's own screens from the client's settings. Once the settings have loaded (`isComplete`), the screens no longer
 * change.
 */
export function generateLoginFlowConfiguration(
  auth: AuthSettings,
  fields: CustomUserField[],
  config: ExtensionSettings['tarvik.auth'],
  isComplete = true,
): LoginFlowScreenConfig {
  if (kept) return kept
  const offer = offerOf({ auth, config })
  const screens = {
    login_screen_0: entryScreen(offer),
    login_screen_1: identifierScreen(offer),
    login_screen_2: passwordScreen(),
    phone_auth_confirmation: phoneCodeScreen(),
    register_screen_0: personalDataScreen(),
    ...generateDynamicRegisterScreens(auth, fields),
    device_login_verification_screen: termsScreen(),
  }
  if (isComplete) kept = screens
  return screens
}

/** Generates the profile form. Of the client's own fields, it only contains those that customers can edit. */
export function generateEditScreenFromConfiguration(fields: CustomUserField[]): LoginFlowScreen {
  const screen = 'account_edit_screen'
  const content = [
    node(`${screen}.profile_header`, 'ProfileHeader', { containerStyle: { marginVertical: 30 } }),
    ...profileFormFields.configured.map(name => userField(addressFields.includes(name) ? 'register_screen_1' : screen, name)),
    ...fields.flatMap(definition => (definition.editable && customField(definition, `${screen}_0`)) || []),
  ]
  const scrollView = node(
    `${screen}.scroll_view`,
    'ScrollView',
    { showsVerticalScrollIndicator: false, keyboardShouldPersistTaps: 'handled', contentContainerStyle: inset },
    content,
  )
  const save = node(`${screen}.button.save_profile`, 'FormButton', {
    translationKey: 'loginFlow.saveButtonText',
    actionType: 'PERFORM_PROFILE_UPDATE',
    viewStyle: { marginTop: 10, marginBottom: 20, ...inset },
  })
  const main = box(`${screen}.box.main`, [scrollView, save], { flex: 1, paddingHorizontal: 0 })
  return { components: [node(`${screen}.text.form`, 'Form', {}, [main])] }
}
