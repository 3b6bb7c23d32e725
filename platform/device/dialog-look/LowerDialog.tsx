import { dialogStyles } from '@app/device/dialog-look'
import { useTap } from '@app/device/double-tap'
import { Modal } from '@app/device/modal'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

interface LowerDialogProps {
  onCancel: () => void
  /** Style of the card's content. */
  style: ViewStyle
  /** Test id of the area around the card. */
  outsideTestID?: string
  children: ReactNode
}

/** A dialog at the bottom edge, within reach of the thumb. */
export function LowerDialog({ onCancel, style, outsideTestID, children }: LowerDialogProps) {
  const look = dialogStyles()
  const tapOutside = useTap(onCancel)
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        {/* Not a button: keyboard users close the dialog with Escape, and the focus belongs on the card. */}
        <View style={look.shade} testID={outsideTestID} onStartShouldSetResponder={() => true} onResponderRelease={tapOutside} />
        <View style={[styles.card, look.card]}>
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
    // The system's navigation bar covers the bottom of the window.
    paddingBottom: initialWindowMetrics?.insets.bottom,
  },
})
