import { clipboard, PasteControl } from '@app/device/clipboard'
import { platform } from '@app/device/platform'
import { variable } from '@app/kit'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { t } from '../texts'

const SEARCHED_KEY = 'deferred_link_flag'

interface PasteButtonProps {
  onPaste: (event: { nativeEvent: { text: string } }) => void
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  backgroundColor?: string
  borderRadius?: number
  labelFormat?: string
}

const hasPasteButton = () => platform.os === 'ios' && platform.version >= 16

/** The system's paste button. It reads the clipboard without asking the customer for permission. */
export function PasteButton({ onPaste, containerStyle, ...props }: PasteButtonProps) {
  if (!hasPasteButton()) {
    console.warn('IMPLEMENTATION MISSING: PasteButton is not implemented for Android and iOS < 16!')
    return null
  }
  const { backgroundColor = '#000000', borderRadius = variable('buttonBaseBorderRadius'), labelFormat = 'TITLE_ONLY' } = props
  return (
    <View style={containerStyle}>
      <PasteControl
        {...{ backgroundColor, borderRadius, labelFormat }}
        style={props.style}
        onPaste={text => onPaste({ nativeEvent: { text } })}
      />
    </View>
  )
}

function askToPaste(onLink: (text: string) => void) {
  const CustomComponent = ({ closeModal }: { closeModal: () => void }) => (
    <PasteButton
      containerStyle={{ alignItems: 'center' }}
      onPaste={({ nativeEvent }) => {
        onLink(nativeEvent.text)
        closeModal()
      }}
    />
  )
  const texts = { title: t('deferredLinking.modalTitle'), message: t('deferredLinking.modalMessage') }
  const dialog = { ...texts, iconName: 'confetti', showCloseButton: true, buttons: [{ CustomComponent }] }
  getStore().dispatch(openInGlobalModal('GlobalModalView', dialog))
}

/** Searches the clipboard once for a link. The web page that led the customer to the app store may have copied it there. */
export async function getDeferredLink(onLink: (text: string) => void): Promise<void> {
  if (await AsyncStorageUtils.getItem(SEARCHED_KEY)) return
  void AsyncStorageUtils.setItem(SEARCHED_KEY, '1')
  if (!(await clipboard.has())) return onLink('')
  if (hasPasteButton()) return askToPaste(onLink)
  onLink(await clipboard.get())
}
