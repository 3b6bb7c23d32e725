import type { ReactNode } from 'react'
import { Platform } from 'react-native'
// Imports the file directly, because the package's index would load all of its animations at the start.
import KeyboardWatcher from 'react-native-keyboard-controller/src/specs/KeyboardControllerViewNativeComponent'

/** Only needed on Android, where the keyboard covers the window. This view reports the keyboard's height. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode =>
  Platform.OS === 'ios' ? (
    children
  ) : (
    <KeyboardWatcher enabled statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge style={{ flex: 1 }}>
      {children}
    </KeyboardWatcher>
  )
