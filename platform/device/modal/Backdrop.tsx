import { useTap } from '@app/device/double-tap'
import { type StyleProp, View, type ViewStyle } from 'react-native'

interface BackdropProps {
  /** Closes the dialog. If undefined, browsers can react to a tap, and close the on-screen keyboard. */
  onPress?: () => void
  style: StyleProp<ViewStyle>
  testID?: string
}

/**
 * The area around a dialog or menu. It isn't a button, so that the keyboard focus stays inside. Keyboard users press Escape instead.
 */
export function Backdrop({ onPress, style, testID }: BackdropProps) {
  const release = useTap(
    onPress &&
      (event => {
        // After a tap, browsers also send a click. The dialog has closed by then, so the click would press what lies below.
        event.preventDefault()
        onPress()
      }),
  )
  return <View style={style} testID={testID} onStartShouldSetResponder={() => true} onResponderRelease={release} />
}
