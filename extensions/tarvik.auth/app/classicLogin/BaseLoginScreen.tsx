import type { ReactNode } from 'react'
import { type LoginPieces, loginPieces } from '../login/loginPieces'
import { type Login, type LoginScreenProps, useLogin } from '../login/useLogin'
import { LoginFrame } from './LoginFrame'

interface BaseLoginScreenProps extends LoginScreenProps {
  renderContent: (pieces: LoginPieces, login: Login) => ReactNode
}

/** A login screen whose layout comes from the caller. While the client's settings are loading, it shows a spinner instead. */
export function BaseLoginScreen({ renderContent, ...props }: BaseLoginScreenProps) {
  const login = useLogin(props)
  return (
    <LoginFrame testID="screen.login" isBusy={login.isLoading}>
      {renderContent(loginPieces(login), login)}
    </LoginFrame>
  )
}
