import { useBusy } from '@app/framework'
import {
  bindStyle,
  Icon,
  KeyboardAwareScrollView,
  Screen,
  type Styled,
  Text,
  TextInput,
  Title,
  TouchableOpacity,
  View,
} from '@app/kit'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, readSecret, type ScreenProps, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from './names'
import { t } from './texts'
import { useLateFocus } from './useLateFocus'

interface CodeParams {
  /** Signs in. If that fails, shows an alert and rejects. */
  confirm: (code: string) => Promise<unknown>
  phoneNumber?: SecretParam<string>
}

const CODE_LENGTH = 6

/** Submits the code as soon as it has six digits. The button submits it again, for example after a failed login. */
function useCode(confirm: CodeParams['confirm']) {
  const [code, setCode] = useState('')
  const { isBusy, run } = useBusy()
  const isComplete = code.length === CODE_LENGTH
  // `confirm` has already shown an alert.
  const send = (digits = code) => run(() => confirm(digits).catch(() => undefined))

  function change(digits: string) {
    setCode(digits)
    if (digits.length === CODE_LENGTH) send(digits)
  }
  return { code, change, isBusy, isComplete, send }
}

function CodeVerificationScreen({
  style,
  ...props
}: ScreenProps<CodeParams> & Styled<'tarvik.firebase-phone-auth.CodeVerificationScreen'>) {
  const params = getRouteParams(props)
  const { code, change, isBusy, isComplete, send } = useCode(params.confirm)
  const { input } = useLateFocus()

  const line = { borderBottomWidth: 1, borderBottomColor: style.textInputStyle?.color }
  return (
    <Screen>
      <KeyboardAwareScrollView contentContainerStyle={{ alignItems: 'center', padding: 15, paddingTop: 24 }}>
        <Title styleName="md-gutter">{t('verificationCodeHeadline')}</Title>
        <TouchableOpacity
          accessibilityRole="link"
          testID="firebase-phone-auth.editNumber"
          style={{ padding: 12 }}
          onPress={goBack}
        >
          <View styleName="horizontal v-center">
            <Icon name="edit" style={{ ...style.iconStyle, marginRight: 8 }} />
            <Text>{readSecret(params.phoneNumber)}</Text>
          </View>
        </TouchableOpacity>
        <View styleName="md-gutter">
          <TextInput
            {...style.textInputProps}
            ref={input}
            kind="oneTimeCode"
            editable={!isBusy}
            maxLength={CODE_LENGTH}
            testID="input.otp"
            accessibilityLabel={t('verificationCodeHeadline')}
            placeholder={t('verificationCodePlaceholder')}
            value={code}
            onChangeText={change}
            style={{ ...style.textInputStyle, ...line, width: 200, textAlign: 'center', opacity: isBusy ? 0.3 : 1 }}
          />
        </View>
        <Text styleName="md-gutter-vertical">{t('verificationCodeAdditionalText')}</Text>
        <VrelButton
          fullWidth
          testID="firebase-phone-auth.confirmButton"
          loading={isBusy}
          disabled={!isComplete}
          onPress={() => send()}
        >
          <Text>{t('nextButtonText')}</Text>
        </VrelButton>
      </KeyboardAwareScrollView>
    </Screen>
  )
}

export default bindStyle(ext('CodeVerificationScreen'))(CodeVerificationScreen)
