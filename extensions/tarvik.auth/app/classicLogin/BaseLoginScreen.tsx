import type { ReactNode } from 'react'
import { type LoginPieces, loginPieces } from '../login/loginPieces'
import { type Login, type LoginScreenProps, useLogin } from '../login/useLogin'
import { LoginFrame } from './LoginFrame'

interface BaseLoginScreenProps extends LoginScreenProps {
  /** Arranges the pieces. */
  renderContent: (pieces: LoginPieces, login: Login) => ReactNode
}

/** A screen for signing in: a spinner while it is busy, else what its owner makes of the pieces. */
export function BaseLoginScreen({ renderContent, ...props }: BaseLoginScreenProps) {
  const login = useLogin(props)
  return (
    <LoginFrame testID="screen.login" isBusy={login.isLoading}>
      {renderContent(loginPieces(login), login)}
    </LoginFrame>
  )
}
