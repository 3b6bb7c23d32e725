import { Text, Title, View } from '@app/kit'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { CODE_LENGTH, type OneTimeCode } from '../../login/useOneTimeCode'
import { t } from '../../texts'
import { CodeInput } from './CodeInput'

const look = {
  step: { paddingHorizontal: 15 },
  title: { fontSize: 22, lineHeight: 28, marginBottom: 10 },
  description: { lineHeight: 20, marginBottom: 30 },
}

/** Asks for the code that was sent by email. */
export const MailedCode = ({ otp }: { otp: OneTimeCode }) => (
  <View style={look.step}>
    <Title accessibilityRole="header" styleName="bold-font" style={look.title}>
      {t('loginFlow.phoneOtpScreenTitle')}
    </Title>
    <Text style={look.description}>{t('loginFlow.emailOtpScreenDescription', { email: otp.email })}</Text>
    <CodeInput testID="auth.input.code" onChange={otp.changeCode} />
    <VrelButton
      fullWidth
      testID="otp.submit"
      viewStyle={{ marginTop: 20 }}
      disabled={otp.code.length !== CODE_LENGTH}
      loading={otp.isBusy}
      onPress={otp.submit}
    >
      <Text>{t('loginFlow.nextButtonText')}</Text>
    </VrelButton>
  </View>
)
