import type { ReactNode } from 'react'
import { KeyboardProvider } from 'react-native-keyboard-controller'

/** What `KeyboardAwareScrollView` needs above it on phones. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode => (
  <KeyboardProvider>{children}</KeyboardProvider>
)
