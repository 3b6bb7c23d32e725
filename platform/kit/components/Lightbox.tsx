import { Modal } from '@app/device/modal'
import { cloneElement, isValidElement, type ReactNode, useState } from 'react'
import { type TouchableOpacityProps, View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Kit } from './kitProps'
import { Touchable } from './TouchableOpacity'
import { ZoomArea } from './ZoomArea'

type LightboxProps = Kit<TouchableOpacityProps> & {
  /** Renders the content of the full-screen view. By default, this is the child itself. */
  renderOpen?: () => ReactNode
}

/** Shows its child in full screen when pressed. */
export const Lightbox = bindStyle('brivola.ui.Lightbox')<LightboxProps>(({ renderOpen, children, style, ...props }) => {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Touchable {...props} style={style} onPress={() => setOpen(true)}>
        {children}
      </Touchable>
      {isOpen && (
        <Modal visible transparent animationType="fade" onRequestClose={close}>
          <View style={leafStyle(style.open)}>
            <ZoomArea onTap={close}>{renderOpen ? renderOpen() : preview(children)}</ZoomArea>
          </View>
        </Modal>
      )}
    </>
  )
})

const wholeScreen = { width: '100%', height: '100%', margin: 0, borderRadius: 0 }

function preview(child: ReactNode): ReactNode {
  if (!isValidElement<{ style?: unknown }>(child)) return child
  return cloneElement(child as any, { styleName: 'preview', style: [child.props.style, wholeScreen] })
}
