import { bindStyle, Divider, KeyboardAwareScrollView, Screen, Spinner, Text, View } from '@app/kit'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { TOSModal } from '../consent/TOSModal'
import { ext } from '../names'
import { t } from '../texts'
import { loginRequired } from '../wrappers/loginRequired'
import { type InputProps, inputs } from './inputs'
import { SignupStepView } from './SignupStepView'
import type { RegistrationParams } from './task'
import { useRegistration } from './useRegistration'
import { useStepBack } from './useStepBack'

const isDrawn = (key: string) => inputs.has(key)

interface RegisterScreenProps {
  style: any
  navigation: any
  route: { params?: object }
}

/** Makes an account, or asks a signed-in customer for what is missing: a new one too, on the same screen, right after he registered. */
function RegisterScreen(props: RegisterScreenProps) {
  const params = getRouteParams<RegistrationParams>(props)
  return <RegistrationSteps key={String(params.signupMode)} params={params} {...props} />
}

function RegistrationSteps({ params, style, navigation }: RegisterScreenProps & { params: RegistrationParams }) {
  const registration = useRegistration({ params, markRequiredFields: true, isDrawn })
  useStepBack(navigation, registration)
  return (
    <Screen testID="screen.register">
      {/* Stays while the server is asked: a refusal must not take the ticks away. */}
      <TOSModal {...registration.tosModal} />
      {registration.isLoading ? (
        <Spinner styleName="xl-gutter-top" />
      ) : (
        <RegistrationForm registration={registration} style={style} />
      )}
    </Screen>
  )
}

function RegistrationForm({ registration, style }: InputProps) {
  const explanation = t('registerScreen.explanation')
  const description = registration.task.signupMode ? '' : t('registerScreen.verificationDescription')
  return (
    <KeyboardAwareScrollView>
      {Boolean(explanation) && (
        <View styleName="md-gutter">
          <Text>{explanation}</Text>
        </View>
      )}
      {Boolean(description) && (
        <View style={{ margin: 15 }}>
          <Text>{description}</Text>
        </View>
      )}
      <SignupStepView registration={registration} style={style} />
      <Divider />
      <VrelButton testID="button.submit" onPress={registration.next}>
        <Text>{t('registerScreen.registerButtonText')}</Text>
      </VrelButton>
    </KeyboardAwareScrollView>
  )
}

export default loginRequired(bindStyle(ext('RegisterScreen'))(RegisterScreen), false)
