// The sheet closes with the back button, in the browser through this service.
import '@app/device/back-button'
import { type ActionSheetProviderRef, ActionSheetProvider as Provider } from '@expo/react-native-action-sheet'
import { createRef, Fragment, type ReactElement, type ReactNode } from 'react'
import { Platform } from 'react-native'

const sheet = createRef<ActionSheetProviderRef>()

/** Resolves with the index of the chosen entry; closed without a choice, with `cancelIndex`. */
export function showActionSheet(options: string[], cancelIndex: number): Promise<number> {
  return new Promise(resolve => {
    if (!sheet.current) return resolve(cancelIndex)
    sheet.current.showActionSheetWithOptions(
      { options, cancelButtonIndex: cancelIndex, useModal: true, showSeparators: true, ...look },
      index => resolve(index ?? cancelIndex),
    )
  })
}

const look = {
  containerStyle: { borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingVertical: 8 },
  separatorStyle: { backgroundColor: '#ecebe5' },
  textStyle: { color: '#1d1c18', fontSize: 16 },
}

/** Wraps the app, so that the sheet can rise from its lower edge. */
export function ActionSheetProvider({ children }: { children: ReactNode }): ReactElement {
  return (
    <Provider ref={sheet} useNativeDriver={Platform.OS !== 'web'}>
      {/* biome-ignore lint/complexity/noUselessFragments: the package takes one child only */}
      <Fragment>{children}</Fragment>
    </Provider>
  )
}
