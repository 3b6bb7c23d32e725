import { dialogStyles } from '@app/device/dialog-look'
import { useTap } from '@app/device/double-tap'
import { Modal } from '@app/device/modal'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

interface LowerDialogProps {
  onCancel: () => void
  /** Of what lies in the card. */
  style: ViewStyle
  /** Of what lies around it. */
  outsideTestID?: string
  children: ReactNode
}

/** A card at the screen's lower edge, where the thumb is. */
export function LowerDialog({ onCancel, style, outsideTestID, children }: LowerDialogProps) {
  const look = dialogStyles()
  const tapOutside = useTap(onCancel)
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.screen}>
        {/* No button: the keyboard's way out is Escape, and the focus belongs to the card. */}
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
    // The system's own bar lies over the window's edge.
    paddingBottom: initialWindowMetrics?.insets.bottom,
  },
})
