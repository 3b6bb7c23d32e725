import { dialogStyles } from '@app/device/dialog-look'
import { Pressable, useTap } from '@app/device/double-tap'
import { Modal } from '@app/device/modal'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { DatePickerProps } from './types'

type Props = Pick<DatePickerProps, 'confirmText' | 'cancelText' | 'onCancel'> & { children: ReactNode; onConfirm(): void }

/** The picker lies above the screen's lower edge, where the thumb is. */
export function DateDialog({ children, confirmText, cancelText, onConfirm, onCancel }: Props) {
  const look = dialogStyles()
  const tapOutside = useTap(onCancel)
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        {/* No button: the keyboard's way out is Escape, and the focus belongs to the date. */}
        <View
          style={look.shade}
          testID="datePicker.outside"
          onStartShouldSetResponder={() => true}
          onResponderRelease={tapOutside}
        />
        <View style={[styles.card, look.card]}>
          {children}
          <View style={styles.buttons}>
            <Pressable role="button" testID="datePicker.cancel" onPress={onCancel} style={[look.button, styles.share]}>
              <Text style={look.label}>{cancelText}</Text>
            </Pressable>
            <Pressable
              role="button"
              testID="datePicker.confirm"
              onPress={onConfirm}
              style={[look.button, styles.share, look.mainButton]}
            >
              <Text style={[look.label, look.mainLabel]}>{confirmText}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  card: {
    width: '100%',
    maxWidth: 480,
    padding: 24,
    paddingBottom: 32,
    gap: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  buttons: { flexDirection: 'row', gap: 8 },
  share: { flex: 1 },
})
