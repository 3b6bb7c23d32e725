import { Button, Text } from '@app/kit'
import { useDispatch } from 'brivola.redux/app/state'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { modalQueueAdd } from '../dialogs/globalModals'

interface ModalButtonProps {
  testID: string
  label: string
  /** Name of the client's own icon. Without one, `defaultIcon` is drawn. */
  iconName: string
  defaultIcon: string
  modal: Parameters<typeof modalQueueAdd>[0]
  styleName?: string
  style: { button?: object; navButtonText?: object }
}

const belowIcon = { margin: 0, marginBottom: 3 }

/** A header button with icon and text that opens a dialog on top of the app. */
export function ModalButton({ testID, label, iconName, defaultIcon, modal, styleName = 'tight', style }: ModalButtonProps) {
  const dispatch = useDispatch()
  return (
    <Button
      testID={testID}
      styleName={`clear ${styleName}`}
      hitSlop={12}
      accessibilityLabel={label}
      style={{ flexDirection: 'column', justifyContent: 'center', height: '100%', ...style.button }}
      onPress={() => dispatch(modalQueueAdd(modal))}
    >
      <VrelIcon iconName={iconName} defaultIcon={defaultIcon} style={{ iconStyle: belowIcon, imageIconStyle: belowIcon }} />
      <Text allowFontScaling={false} style={style.navButtonText}>
        {label}
      </Text>
    </Button>
  )
}
