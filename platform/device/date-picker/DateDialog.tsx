/*
 * Puts a date input, passed as `children`, into a dialog with a button to cancel and one to
 * confirm. It holds no state: the caller keeps the chosen date, and gets control back through
 * `onConfirm` or `onCancel`.
 */
import { dialogStyles } from '@app/device/dialog-look'
import { LowerDialog } from '@app/device/dialog-look/LowerDialog'
import { Text } from '@app/device/dialog-look/Text'
import { Pressable } from '@app/device/double-tap'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { DatePickerProps } from './types'

/**
 * `onConfirm` has no parameter here, unlike the one that gets a date, so callers that spread their
 * own props must replace it afterwards.
 */
type Props = Pick<DatePickerProps, 'confirmText' | 'cancelText' | 'onCancel'> & { children: ReactNode; onConfirm(): void }

export function DateDialog({ children, confirmText, cancelText, onConfirm, onCancel }: Props) {
  const look = dialogStyles()
  return (
    <LowerDialog onCancel={onCancel} style={styles.card} outsideTestID="datePicker.outside">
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
    </LowerDialog>
  )
}

/**
 * `share` gives both buttons the same width.
 */
const styles = StyleSheet.create({
  card: { padding: 24, gap: 24 },
  buttons: { flexDirection: 'row', gap: 8 },
  share: { flex: 1 },
})
