import { Modal } from '@app/device/modal'
import { bindStyle, Spinner, View } from '@app/kit'
import { useEffect, useState } from 'react'
import { vrelmont } from './names'

interface FullScreenSpinnerProps {
  visible?: boolean
  /** The back button hides it. */
  cancelable?: boolean
}

/** Covers the screen while something must not be interrupted. */
export const FullScreenSpinner = bindStyle(vrelmont('FullScreenSpinner'))<FullScreenSpinnerProps>(props => {
  const { visible = false, cancelable = false, style } = props
  const [isShown, setShown] = useState(visible)
  // Every new set of properties shows a cancelled spinner again, as long as its owner wants one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the set as a whole is meant
  useEffect(() => setShown(visible), [props])
  if (!isShown) return null
  return (
    <Modal
      transparent
      visible
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={() => cancelable && setShown(false)}
    >
      <View style={style.modalContainer}>
        <View style={style.modalInnerContainer}>
          <Spinner testID="fullScreenSpinner" size="large" color={style.spinnerColor} />
        </View>
      </View>
    </Modal>
  )
})
