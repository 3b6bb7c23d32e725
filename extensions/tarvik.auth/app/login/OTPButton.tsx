import { Text } from '@app/kit'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { TOSModal } from '../consent/TOSModal'
import { ext } from '../names'
import { t } from '../texts'
import type { SocialLoginButtonProps } from './buttonProps'

/** Signing in with a code that comes by e-mail, once the terms are accepted. */
export function OTPButton(props: SocialLoginButtonProps) {
  const [isAsking, setAsking] = useState(false)
  const open = () => {
    setAsking(false)
    navigateTo(ext('OTPScreen'), { ...props })
  }
  return (
    <>
      <TOSModal visible={isAsking} onAccept={open} onReject={() => setAsking(false)} />
      <VrelButton
        testID="auth.otpButton"
        iconName="email_login"
        defaultIcon="email"
        onPress={() => {
          Keyboard.dismiss()
          setAsking(true)
        }}
      >
        <Text>{t('optButtonText')}</Text>
      </VrelButton>
    </>
  )
}
