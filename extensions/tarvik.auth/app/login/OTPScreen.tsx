import {
  bindStyle,
  Divider,
  isEmailAddress,
  KeyboardAwareScrollView,
  Screen,
  type Styled,
  type StyleOf,
  Text,
  Title,
  TouchableOpacity,
  View,
} from '@app/kit'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { MailedCode } from '../configuredLogin/code/MailedCode'
import { TextField } from '../fields/TextField'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { termsTexts } from '../terms/documents'
import { t } from '../texts'
import { useLoginHeader } from './loginBar'
import { CODE_LENGTH, type OneTimeCode, type OTPParams, useOneTimeCode } from './useOneTimeCode'

type Look = StyleOf<'tarvik.auth.OTPScreen'>

/**
 * Withdraws the consent to the terms if customers choose a country with others in another tab. The login link in the email reads the
 * same parameter.
 */
function useConsent({ navigation }: ScreenProps<OTPParams>) {
  const terms = useSelector(termsTexts)
  const [accepted] = useState(terms)
  useEffect(() => {
    if (terms !== accepted) navigation.setParams({ hasAgreed: false })
  }, [navigation, terms, accepted])
}

/** Signs customers in with a code from an email. */
function OTPScreen({ style, ...props }: ScreenProps<OTPParams> & Styled<'tarvik.auth.OTPScreen'>) {
  useLoginHeader(props.navigation)
  useConsent(props)
  const params = getRouteParams(props)
  const otp = useOneTimeCode(params)
  const Code = params.isLoginFlow ? MailedCode : CodeStep
  return (
    <Screen testID="screen.otp">
      <KeyboardAwareScrollView contentContainerStyle={style.contentContainer}>
        {otp.isCodeStep ? (
          <Code otp={otp} style={style} preventEmailEdit={params.preventEmailEdit} />
        ) : (
          <EmailStep otp={otp} style={style} />
        )}
      </KeyboardAwareScrollView>
    </Screen>
  )
}

const EmailStep = ({ otp, style }: { otp: OneTimeCode; style: Look }) => (
  <>
    <Title styleName="md-gutter-bottom h-center">{t('otpScreen.title')}</Title>
    <Divider styleName="line sm-gutter-top" />
    <TextField
      field={{
        type: 'email',
        label: t('otpScreen.placeholderEmail'),
        testID: 'auth.input.email',
        inputProps: {
          autoFocus: true,
          // Otherwise, the code could be sent to one address and checked for another.
          editable: !otp.isBusy,
          onSubmitEditing() {
            if (isEmailAddress(otp.email)) void otp.requestCode()
          },
        },
      }}
      value={otp.email}
      onChange={otp.setEmail}
      style={{ textInputStyle: style.textInputProps }}
    />
    <Divider styleName="line" />
    <Text styleName="md-gutter">{t('otpScreen.description')}</Text>
    <VrelButton testID="otp.request" disabled={!isEmailAddress(otp.email)} loading={otp.isBusy} onPress={otp.requestCode}>
      <Text>{t('otpScreen.getOtpButtonText')}</Text>
    </VrelButton>
  </>
)

/** A long email address must not push the edit icon off the screen. */
const wrapped = { flexShrink: 1, minWidth: 0 }

const CodeStep = ({ otp, style, preventEmailEdit = false }: { otp: OneTimeCode; style: Look; preventEmailEdit?: boolean }) => (
  <>
    <Title styleName="h-center">{t('otpScreen.verificationTitle')}</Title>
    <TouchableOpacity
      styleName="md-gutter"
      testID="otp.editEmail"
      accessibilityRole="button"
      disabled={preventEmailEdit}
      onPress={otp.editEmail}
    >
      <View styleName="horizontal h-center v-center">
        {!preventEmailEdit && <VrelIcon iconName="edit" defaultIcon="edit" style={{ iconStyle: style.iconStyle }} />}
        <Text style={wrapped}>{otp.email}</Text>
      </View>
    </TouchableOpacity>
    <TextField
      field={{
        type: 'oneTimeCode',
        label: t('otpScreen.verificationPlaceholder'),
        testID: 'auth.input.code',
        inputProps: { autoFocus: true, maxLength: CODE_LENGTH },
      }}
      value={otp.code}
      onChange={otp.changeCode}
      style={{ textInputStyle: { ...style.textInputProps, ...style.verificationCodeInput } }}
    />
    <Text styleName="md-gutter">{t('otpScreen.verificationCodeAdditionalText')}</Text>
    <VrelButton testID="otp.submit" disabled={otp.code.length !== CODE_LENGTH} loading={otp.isBusy} onPress={otp.submit}>
      <Text>{t('otpScreen.verificationButtonText')}</Text>
    </VrelButton>
  </>
)

export default loginRequired(bindStyle(ext('OTPScreen'))(OTPScreen), false)
