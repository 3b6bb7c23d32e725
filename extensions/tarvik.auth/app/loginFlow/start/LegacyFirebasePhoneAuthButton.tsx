import { Text } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { goBack } from 'brivola.navigation/app/routing/container'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { useState } from 'react'
import { VrelButton, type VrelButtonProps } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { handleUserAuthenticatedFlow } from '../../gates/userAuthenticatedFlow'
import { explainFailure } from '../../login/useLogin'
import { TOSModal } from '../../terms/TOSModal'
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
  const [isAsking, setAsking] = useState(false)
  function open() {
    setAsking(false)
    openInModal('tarvik.firebase-phone-auth.PhoneNumberScreen', {
      ...actionData?.params,
      isLoginFlow: true,
      finishLogin: () => handleUserAuthenticatedFlow(),
      handleLoginFailed: (error: unknown, provider?: string) => explainFailure(error, provider, goBack),
    })
  }
  return (
    <>
      <TOSModal visible={isAsking} onAccept={open} onReject={() => setAsking(false)} />
      <VrelButton fullWidth iconName="sms_login" {...button} onPress={() => setAsking(true)}>
        <Text {...textProps}>{text || I18n.t(translationKey)}</Text>
      </VrelButton>
    </>
  )
}
