import { Text } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { goBack } from 'brivola.navigation/app/routing/container'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import type { VrelButtonProps } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { explainFailure } from '../../login/useLogin'
import { TermsButton } from '../../terms/TermsButton'
import type { ActionData } from '../buttons/useButtonAction'

interface LegacyFirebasePhoneAuthButtonProps extends Partial<VrelButtonProps> {
  actionData?: ActionData
  text?: string
  /** A whole key. */
  translationKey?: string
  textProps?: object
}

/** Signs in with a phone number on the screens that the classic login uses, once the terms are accepted. */
export function LegacyFirebasePhoneAuthButton(props: LegacyFirebasePhoneAuthButtonProps) {
  const { actionData, text, textProps, ...own } = props
  const { translationKey = 'tarvik.firebase-phone-auth.registerWithFirebasePhoneAuthText', ...button } = own
  const open = () =>
    openInModal('tarvik.firebase-phone-auth.PhoneNumberScreen', {
      ...actionData?.params,
      isLoginFlow: true,
      finishLogin: () => handleUserAuthenticatedFlow(),
      handleLoginFailed: (error: unknown, provider?: string) => explainFailure(error, provider, goBack),
    })
  return (
    <TermsButton fullWidth iconName="sms_login" {...button} onAccept={open}>
      <Text {...textProps}>{text || I18n.t(translationKey)}</Text>
    </TermsButton>
  )
}
