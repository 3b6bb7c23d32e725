import { Modal } from '@app/device/modal'
import { bindStyle, Spinner, View } from '@app/kit'
import { useState } from 'react'
import { vrelmont } from './names'

interface FullScreenSpinnerProps {
  visible?: boolean
  /** Lets customers hide the spinner with the phone's back button. */
  cancelable?: boolean
}

/** Covers the screen while a request must not be interrupted. */
export const FullScreenSpinner = bindStyle(vrelmont('FullScreenSpinner'))<FullScreenSpinnerProps>(props => {
  const { visible = false, cancelable = false, style } = props
  // A cancelled spinner appears again as soon as the parent renders it again.
  const [cancelled, setCancelled] = useState<object>()
  if (!visible || cancelled === props) return null
  return (
    <Modal
      transparent
      visible
      // No fade: if the spinner closes while it fades in, iPhones may keep an invisible layer that takes all touches.
      animationType="none"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={() => {
        if (cancelable) setCancelled(props)
      }}
    >
      <View style={style.modalContainer}>
        <View style={style.modalInnerContainer}>
          <Spinner testID="fullScreenSpinner" size="large" color={style.spinnerColor} />
        </View>
      </View>
    </Modal>
  )
})
