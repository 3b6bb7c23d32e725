import { dialogStyles, LOWER_INSET } from '@app/device/dialog-look'
import { useTap } from '@app/device/double-tap'
import { Modal } from '@app/device/modal'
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
  const tapOutside = useTap(onCancel)
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        {/* The backdrop isn't a button, so that the keyboard focus stays in the dialog. Keyboard users close it with Escape. */}
        <View style={look.shade} testID={outsideTestID} onStartShouldSetResponder={() => true} onResponderRelease={tapOutside} />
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
