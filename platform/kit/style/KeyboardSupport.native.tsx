import type { ReactNode } from 'react'
import { Platform } from 'react-native'
// Imports the file directly, because the package's index would load all of the package's animations at startup.
import KeyboardWatcher from 'react-native-keyboard-controller/src/specs/KeyboardControllerViewNativeComponent'

/** Sends the events that `useKeyboardHeight` listens to. Only needed on Android, where the on-screen keyboard covers the app. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode =>
  Platform.OS === 'ios' ? (
    children
  ) : (
    <KeyboardWatcher enabled statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge style={{ flex: 1 }}>
      {children}
    </KeyboardWatcher>
  )
