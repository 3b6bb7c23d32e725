import { ActionSheetProvider } from '@app/device/action-sheet'
import { View } from '@app/kit'
import type { ReactNode } from 'react'

const fill = { flex: 1 }

/** Lets every screen open a sheet of choices. */
export const renderProvider = (children: ReactNode) => (
  <ActionSheetProvider>
    <View style={fill}>{children}</View>
  </ActionSheetProvider>
)
