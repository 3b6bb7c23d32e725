import { Screen, Spinner } from '@app/kit'
import type { ReactNode } from 'react'
import { type LoginPieces, loginPieces } from './loginPieces'
import { type LoginScreenProps, useLogin } from './useLogin'

interface BaseLoginScreenProps extends LoginScreenProps {
  /** Arranges the pieces. */
  renderContent: (pieces: LoginPieces) => ReactNode
}

/** A screen for signing in: a spinner while it is busy, else what its owner makes of the pieces. */
export function BaseLoginScreen({ renderContent, ...props }: BaseLoginScreenProps) {
  const login = useLogin(props)
  return (
    <Screen testID="screen.login">
      {login.isLoading ? <Spinner styleName="xl-gutter-top" /> : renderContent(loginPieces(login))}
    </Screen>
  )
}
