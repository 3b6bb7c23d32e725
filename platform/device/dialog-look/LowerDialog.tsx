import { dialogStyles, LOWER_INSET } from '@app/device/dialog-look'
import { Modal } from '@app/device/modal'
import { Backdrop } from '@app/device/modal/Backdrop'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'

interface LowerDialogProps {
  onCancel: () => void
  /** Style of the dialog's content. */
  style: ViewStyle
  /** Test id of the dark area around the dialog. A tap on it closes the dialog. */
  outsideTestID?: string
  children: ReactNode
}

/** A dialog at the bottom edge of the screen, where a thumb can reach it. */
export function LowerDialog({ onCancel, style, outsideTestID, children }: LowerDialogProps) {
  const look = dialogStyles()
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        <Backdrop style={look.shade} testID={outsideTestID} onPress={onCancel} />
        {/* Leaves room for Android's navigation bar, which covers the bottom of the window. */}
        <View style={[styles.card, look.card, { paddingBottom: LOWER_INSET }]}>
          <View style={style}>{children}</View>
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
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
})
