import type { ReactNode } from 'react'
import { Platform } from 'react-native'
// The package's index would bring all of its animations to the start.
import KeyboardWatcher from 'react-native-keyboard-controller/src/specs/KeyboardControllerViewNativeComponent'

/** Android alone lets the keyboard cover the window, and tells of it from here only. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode =>
  Platform.OS === 'ios' ? (
    children
  ) : (
    <KeyboardWatcher enabled statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge style={{ flex: 1 }}>
      {children}
    </KeyboardWatcher>
  )
