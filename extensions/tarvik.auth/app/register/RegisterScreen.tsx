import { bindStyle, Divider, KeyboardAwareScrollView, Screen, Spinner, Text, View } from '@app/kit'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { TOSModal } from '../consent/TOSModal'
import { ext } from '../names'
import { t } from '../texts'
import { loginRequired } from '../wrappers/loginRequired'
import { inputs } from './inputs'
import { SignupStepView } from './SignupStepView'
import type { RegistrationParams } from './task'
import { useRegistration } from './useRegistration'
import { useStepBack } from './useStepBack'

const isDrawn = (key: string) => inputs.has(key)

/** Makes an account, or asks a signed-in customer for what is missing. */
function RegisterScreen({ style, navigation, route }: { style: any; navigation: any; route: { params?: object } }) {
  const params = getRouteParams<RegistrationParams>({ route })
  const registration = useRegistration({ params, markRequiredFields: true, isDrawn })
  useStepBack(navigation, registration)
  if (registration.isLoading) {
    return (
      <Screen testID="screen.register">
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  const explanation = t('registerScreen.explanation')
  const description = registration.task.signupMode ? '' : t('registerScreen.verificationDescription')
  return (
    <Screen testID="screen.register">
      <TOSModal {...registration.tosModal} />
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
    </Screen>
  )
}

export default loginRequired(bindStyle(ext('RegisterScreen'))(RegisterScreen), false)
