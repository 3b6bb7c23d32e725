import type { ReactNode } from 'react'
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native'
import type { DatePickerProps } from './types'

type Props = Pick<DatePickerProps, 'confirmText' | 'cancelText' | 'onCancel'> & { children: ReactNode; onConfirm(): void }

/** The picker lies above the screen's lower edge, where the thumb is. */
export function DateDialog({ children, confirmText, cancelText, onConfirm, onCancel }: Props) {
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        <Pressable aria-label={cancelText} testID="datePicker.outside" onPress={onCancel} style={styles.shade} />
        <View role="dialog" aria-modal style={styles.card}>
          {children}
          <View style={styles.buttons}>
            <Pressable role="button" testID="datePicker.cancel" onPress={onCancel} style={styles.button}>
              <Text style={styles.label}>{cancelText}</Text>
            </Pressable>
            <Pressable role="button" testID="datePicker.confirm" onPress={onConfirm} style={[styles.button, styles.main]}>
              <Text style={[styles.label, styles.mainLabel]}>{confirmText}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(20, 20, 16, 0.5)' },
  card: {
    width: '100%',
    maxWidth: 480,
    padding: 24,
    paddingBottom: 32,
    gap: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#ffffff',
  },
  buttons: { flexDirection: 'row', gap: 8 },
  button: {
    flex: 1,
    minHeight: 48,
    padding: 12,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f1f0ea',
  },
  main: { backgroundColor: '#1d1c18' },
  label: { fontSize: 16, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: '#1d1c18' },
  mainLabel: { color: '#ffffff' },
})
