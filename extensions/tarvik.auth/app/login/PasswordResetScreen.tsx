import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { bindStyle, Divider, isEmailAddress, KeyboardAwareScrollView, Screen, type Styled, Text, Title, View } from '@app/kit'
import { kindOf, path, readFailure } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, readSecret, type ScreenProps, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { TextField } from '../fields/TextField'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { t } from '../texts'
import { useLoginHeader } from './loginBar'

/** Some servers send this code with an error status, others with status 200. */
const isUnknownEmail = ({ code }: { code?: string }) => code === 'NO_EMAIL_FOUND'

/** Makes the server send instructions to this address. The request has no token, because nobody is signed in. */
async function requestPasswordReset(email: string): Promise<'sent' | 'unknownEmail'> {
  const address = path`/clients/${getClientId()}/request-password-reset/`
  return isUnknownEmail(await apiRequest(address, { method: 'POST', token: null, body: { email } })) ? 'unknownEmail' : 'sent'
}

const firm = { cancelable: false }

type ResetProps = ScreenProps<{ username?: SecretParam<string | undefined> }>

function usePasswordReset({ navigation, route }: ResetProps) {
  const { username } = getRouteParams({ route })
  const [email, setEmail] = useState(() => readSecret(username) ?? '')
  const { isBusy, run } = useBusy()
  const isHere = useIsHere()

  const ends = {
    unknownEmail: () =>
      showAlert(
        t('passwordResetScreen.noEmailFoundErrorTitle'),
        t('passwordResetScreen.noEmailFoundErrorMessage', { mail: email }),
        [{ text: 'OK' }],
        firm,
      ),
    sent() {
      setEmail('')
      const message = t('passwordResetScreen.successMessage', { mail: email })
      const close = () => {
        if (isHere()) navigation.goBack()
      }
      showAlert(t('passwordResetScreen.successTitle'), message, [{ text: 'OK', onPress: close }], firm)
    },
  }
  async function send() {
    try {
      ends[await requestPasswordReset(email)]()
    } catch (error) {
      if (isUnknownEmail(readFailure(error))) return ends.unknownEmail()
      console.log('Attempt to send password reset email failed: ', kindOf(error))
      showAlert(...wordsFor(error, t('passwordResetScreen.errorTitle'), t('passwordResetScreen.errorMessage')))
    }
  }
  function reset() {
    if (!isEmailAddress(email)) return showAlert(t('errorTitles.badEmailAddress'), t('errorMessages.badEmailAddress'))
    run(send)
  }
  return { email, setEmail, isLoading: isBusy, reset }
}

/** Sends customers a mail with instructions for a new password. */
function PasswordResetScreen(props: ResetProps & Styled<'tarvik.auth.PasswordResetScreen'>) {
  useLoginHeader(props.navigation)
  const { email, setEmail, isLoading, reset } = usePasswordReset(props)
  const { style } = props
  const bottomDescription = t('passwordResetScreen.bottomDescription')
  return (
    <Screen testID="screen.passwordReset">
      <KeyboardAwareScrollView style={style.screen}>
        <View style={style.container}>
          <Title styleName="bold-font" style={style.title}>
            {t('passwordResetScreen.title')}
          </Title>
          <Text styleName="md-gutter-bottom">{t('passwordResetScreen.description')}</Text>
          <Divider styleName="line" />
          <TextField
            field={{
              type: 'email',
              label: t('passwordResetScreen.emailPlaceholder'),
              testID: 'auth.input.email',
              inputProps: { autoFocus: true, editable: !isLoading, onSubmitEditing: reset },
            }}
            value={email}
            onChange={setEmail}
          />
          <Divider styleName="line" />
        </View>
        <VrelButton
          testID="button.resetPassword"
          styleName="general lg-vrel-button"
          buttonStyle={style.button}
          loading={isLoading}
          onPress={reset}
        >
          <Text styleName="bold-font" style={style.buttonText}>
            {t('passwordResetScreen.buttonText')}
          </Text>
        </VrelButton>
        {Boolean(bottomDescription) && (
          <VrelHtml html={bottomDescription} styleName="lg-gutter-top" customTagStyles={style.description} />
        )}
      </KeyboardAwareScrollView>
    </Screen>
  )
}

export default loginRequired(bindStyle(ext('PasswordResetScreen'))(PasswordResetScreen), false)
