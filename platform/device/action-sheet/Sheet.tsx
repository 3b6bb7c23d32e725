import { dialogStyles } from '@app/device/dialog-look'
import { Pressable, useTap } from '@app/device/double-tap'
import { Modal } from '@app/device/modal'
import { useEffect } from 'react'
import { ActionSheetIOS, Platform, StyleSheet, Text, View } from 'react-native'

export interface Question {
  options: string[]
  cancelIndex: number
  answer(index: number): void
}

/** iPhones have such a sheet themselves. */
function SystemSheet({ options, cancelIndex, answer }: Question) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once
  useEffect(() => ActionSheetIOS.showActionSheetWithOptions({ options, cancelButtonIndex: cancelIndex }, answer), [])
  return null
}

function OwnSheet({ options, cancelIndex, answer }: Question) {
  const look = dialogStyles()
  const cancel = () => answer(cancelIndex)
  const tapOutside = useTap(cancel)
  const line = { borderTopWidth: StyleSheet.hairlineWidth, borderColor: look.button.backgroundColor }
  return (
    <Modal transparent animationType="fade" onRequestClose={cancel}>
      <View style={styles.screen}>
        <View style={look.shade} onStartShouldSetResponder={() => true} onResponderRelease={tapOutside} />
        <View style={[styles.card, look.card]}>
          {options.map((option, index) => (
            <Pressable
              key={option}
              role="button"
              onPress={() => answer(index)}
              style={({ pressed }) => [styles.option, index > 0 && line, pressed && styles.pressed]}
            >
              <Text style={[look.text, styles.text]}>{option}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </Modal>
  )
}

export const Sheet = Platform.OS === 'ios' ? SystemSheet : OwnSheet

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  card: { width: '100%', maxWidth: 480, borderTopLeftRadius: 20, borderTopRightRadius: 20, paddingVertical: 8 },
  option: { minHeight: 56, paddingHorizontal: 24, paddingVertical: 12, justifyContent: 'center' },
  text: { fontSize: 16, lineHeight: 22 },
  pressed: { opacity: 0.7 },
})
