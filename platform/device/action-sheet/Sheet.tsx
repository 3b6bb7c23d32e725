import { dialogStyles } from '@app/device/dialog-look'
import { LowerDialog } from '@app/device/dialog-look/LowerDialog'
import { Text } from '@app/device/dialog-look/Text'
import { Pressable } from '@app/device/double-tap'
import { openSystemSheet } from '@app/device/modal/systemSheet'
import { useEffect, useEffectEvent } from 'react'
import { ActionSheetIOS, Platform, StyleSheet } from 'react-native'

export interface Question {
  options: string[]
  cancelIndex: number
  answer(index: number): void
}

function SystemSheet({ options, cancelIndex, answer }: Question) {
  const show = useEffectEvent((options: string[]) => {
    const choose = () =>
      new Promise<number>(resolve =>
        ActionSheetIOS.showActionSheetWithOptions({ options, cancelButtonIndex: cancelIndex }, resolve),
      )
    // The closing time is 0, because the sheet reports the choice after closing.
    void openSystemSheet(choose, 0).then(answer)
  })
  useEffect(() => show(options), [options])
  return null
}

function AppSheet({ options, cancelIndex, answer }: Question) {
  const look = dialogStyles()
  const line = { borderTopWidth: StyleSheet.hairlineWidth, borderColor: look.button.backgroundColor }
  return (
    <LowerDialog onCancel={() => answer(cancelIndex)} style={styles.card}>
      {options.map((option, index) => (
        <Pressable
          key={option}
          role="button"
          onPress={() => answer(index)}
          style={({ pressed }) => [styles.option, index > 0 && line, pressed && styles.pressed]}
        >
          <Text style={look.option}>{option}</Text>
        </Pressable>
      ))}
    </LowerDialog>
  )
}

export const Sheet = Platform.OS === 'ios' ? SystemSheet : AppSheet

const styles = StyleSheet.create({
  card: { paddingVertical: 8 },
  option: { minHeight: 56, paddingHorizontal: 24, paddingVertical: 12, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
})
