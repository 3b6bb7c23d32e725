import {
  bindStyle,
  Caption,
  Divider,
  FormGroup,
  KeyboardAwareScrollView,
  Screen,
  Spinner,
  type Styled,
  type StyleOf,
  Text,
  View,
} from '@app/kit'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect } from 'react'
import { shallowEqual } from 'react-redux'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { answerTo, CUSTOM_FIELD, describeCustomUserField } from '../fields/customUserFields'
import { FieldInput } from '../fields/FieldInput'
import type { SignupAttribute, SignupGroup } from '../fields/fieldGroups'
import { describeField, type FieldName, fieldsNamed } from '../fields/profileFields'
import { HeaderLogoutButton } from '../gates/HeaderLogoutButton'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { ConsentField, useListedConsents } from '../terms/Consents'
import { consentText, getDocuments } from '../terms/documents'
import { TOSModal } from '../terms/TOSModal'
import { t } from '../texts'
import { type Drawing, isUserFieldRequired, type RegistrationParams, taskKey } from './registration'
import { TERMS } from './signupSteps'
import { type Registration, useRegistration, useStepBack } from './useRegistration'

type Look = StyleOf<'tarvik.auth.RegisterScreen'>

interface PartProps {
  registration: Registration
  style: Look
}

const drawnFields = (key: string) => fieldsNamed(key).filter(name => name !== 'password_repeat')
const drawing: Drawing = {
  canDraw: ({ key, type }) => type === CUSTOM_FIELD || key === TERMS || drawnFields(key).length > 0,
  layouts: [],
}

/** Creates an account, or asks a signed-in customer for missing data. */
function RegisterScreen(props: ScreenProps<RegistrationParams> & Styled<'tarvik.auth.RegisterScreen'>) {
  const params = getRouteParams(props)
  return <RegistrationSteps key={taskKey(params)} params={params} {...props} />
}

function RegistrationSteps({ params, style, navigation }: ScreenProps & { params: RegistrationParams; style: Look }) {
  const registration = useRegistration({ params, markRequiredFields: true, ...drawing })
  useStepBack(navigation, registration)
  const { signupMode } = registration.task
  useScreenTitle(t(signupMode ? 'registerButtonText' : 'loginFlow.entryVerificationScreenTitle'))
  useLayoutEffect(() => {
    if (!signupMode) navigation.setOptions({ headerRight: (props: object) => <HeaderLogoutButton {...props} /> })
  }, [navigation, signupMode])
  return (
    <Screen testID="screen.register">
      {/* Stays mounted during requests, so that the ticked boxes are kept if the server rejects the answers. */}
      <TOSModal {...registration.tosModal} />
      {registration.isLoading ? (
        <Spinner styleName="xl-gutter-top" />
      ) : (
        <RegistrationForm registration={registration} style={style} />
      )}
    </Screen>
  )
}

function RegistrationForm({ registration, style }: PartProps) {
  const { steps, stepIndex, task } = registration
  const explanation = t('registerScreen.explanation')
  const description = task.signupMode ? '' : t('registerScreen.verificationDescription')
  return (
    <KeyboardAwareScrollView>
      {[explanation, description].filter(Boolean).map(text => (
        <View key={text} styleName="md-gutter">
          <Text>{text}</Text>
        </View>
      ))}
      {steps[stepIndex]?.groups.map((group, index) => (
        <FieldGroup key={`${stepIndex}.${index}`} {...{ group, registration, style }} />
      ))}
      <Divider />
      <VrelButton key={stepIndex} testID="button.submit" onPress={registration.next}>
        <Text>{t('registerScreen.registerButtonText')}</Text>
      </VrelButton>
    </KeyboardAwareScrollView>
  )
}

function FieldGroup({ group, ...part }: PartProps & { group: SignupGroup }) {
  const { task, terms } = part.registration
  function renderAttribute({ key, type }: SignupAttribute) {
    if (key === TERMS) return <TermsInput key={terms} {...part} />
    if (type !== CUSTOM_FIELD) return drawnFields(key).map(name => <ProfileInput key={name} name={name} {...part} />)
    const definition = task.customFields.find(field => field.key === key)
    return definition && <CustomInput key={key} definition={definition} {...part} />
  }
  return (
    <View>
      {Boolean(group.title) && (
        <View style={{ margin: 15 }}>
          <Text>{group.title}</Text>
        </View>
      )}
      {group.attributes.map(renderAttribute)}
      {!group.hideRequiredHint && (
        <Text style={{ marginTop: 10, marginHorizontal: 15 }}>{t('registerScreen.requiredFormMessage')}</Text>
      )}
    </View>
  )
}

/** Returns the text that explains why the client asks for a field. */
function captionOf(name: FieldName, signupMode: boolean): string {
  if (name === 'email') return signupMode ? '' : t('requireEmailText')
  if (name === 'gender') return t('requireGenderText')
  return name === 'birthday' ? t('requireBirthdayText') : ''
}

const fieldStyle = (style: Look) => ({ ...style, countryButton: style.conutryPickerButton })

function ProfileInput({ name, registration, style }: PartProps & { name: FieldName }) {
  const { task, values, faults, change } = registration
  const caption = captionOf(name, task.signupMode)
  return (
    <>
      {caption !== '' && (
        <FormGroup style={{ marginTop: 15, ...(name === 'gender' && { marginBottom: 15 }) }}>
          <Caption>{caption}</Caption>
        </FormGroup>
      )}
      <FieldInput
        field={{ ...describeField(name, task.authSettings, isUserFieldRequired(name, task, values)), keepsLabel: true }}
        value={values[name]}
        error={faults[name]}
        onChange={value => change({ [name]: value })}
        style={fieldStyle(style)}
      />
    </>
  )
}

function CustomInput({ definition, registration, style }: PartProps & { definition: CustomUserField }) {
  const { task, values, faults } = registration
  return (
    <FieldInput
      field={{ ...describeCustomUserField(definition, true), keepsLabel: true }}
      value={answerTo(definition, values, task.user)}
      error={faults[definition.key]}
      onChange={value => registration.changeCustomField(definition, value)}
      style={fieldStyle(style)}
    />
  )
}

function TermsInput({ registration, style }: PartProps) {
  const documents = useSelector(getDocuments, shallowEqual)
  const listed = useListedConsents()
  const both = { key: 'tos', testID: 'auth.input.tosCheckbox', html: consentText('tosText', documents) }
  return (
    <View style={{ margin: 15 }}>
      <ConsentField
        rows={listed.length ? listed : [both]}
        isAccepted={registration.values.tosAccepted}
        onChange={tosAccepted => registration.change({ tosAccepted })}
        style={{ checkBox: style.checkBox }}
      />
    </View>
  )
}

export default loginRequired(bindStyle(ext('RegisterScreen'))(RegisterScreen), false)
