// The sheet closes with the back button, in the browser through this service.
import '@app/device/back-button'
import { dialogStyles } from '@app/device/dialog-look'
import { type ActionSheetProviderRef, ActionSheetProvider as Package } from '@expo/react-native-action-sheet'
import { useEffect, useRef } from 'react'
import { Platform, View } from 'react-native'

export interface Question {
  options: string[]
  cancelIndex: number
  answer(index: number): void
}

/** Rises as soon as there is a new question. It lies in a dialog of its own, so that its place in the tree takes no room. */
export function Sheet({ question }: { question: Question }) {
  const sheet = useRef<ActionSheetProviderRef>(null)
  useEffect(() => {
    const { options, cancelIndex, answer } = question
    sheet.current?.showActionSheetWithOptions(
      { options, cancelButtonIndex: cancelIndex, useModal: true, showSeparators: true, ...lookOfSheet() },
      index => answer(index ?? cancelIndex),
    )
  }, [question])
  return (
    <View style={place}>
      <Package ref={sheet} useNativeDriver={Platform.OS !== 'web'}>
        <View />
      </Package>
    </View>
  )
}

const place = { position: 'absolute', width: 0, height: 0 } as const

function lookOfSheet() {
  const { card, text, button } = dialogStyles()
  return {
    containerStyle: { ...card, borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingVertical: 8 },
    separatorStyle: { backgroundColor: button.backgroundColor },
    textStyle: { ...text, fontSize: 16 },
  }
}
