import type { ReactNode } from 'react'
import { type LoginPieces, loginPieces } from '../login/loginPieces'
import { type Login, type LoginScreenProps, useLogin } from '../login/useLogin'
import { LoginFrame } from './LoginFrame'

interface BaseLoginScreenProps extends LoginScreenProps {
  /** Arranges the pieces. */
  renderContent: (pieces: LoginPieces, login: Login) => ReactNode
}

/** A login screen whose parts the caller arranges. A spinner replaces them while the client's settings are loading. */
export function BaseLoginScreen({ renderContent, ...props }: BaseLoginScreenProps) {
  const login = useLogin(props)
  return (
    <LoginFrame testID="screen.login" isBusy={login.isLoading}>
      {renderContent(loginPieces(login), login)}
    </LoginFrame>
  )
}
