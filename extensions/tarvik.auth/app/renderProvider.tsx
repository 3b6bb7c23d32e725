import { ActionSheetProvider } from '@app/device/action-sheet'
import type { ReactNode } from 'react'
import { View } from 'react-native'

const fill = { flex: 1 }

/** Lets every screen open an action sheet. */
export const renderProvider = (children: ReactNode) => (
  <ActionSheetProvider>
    <View style={fill}>{children}</View>
  </ActionSheetProvider>
)
