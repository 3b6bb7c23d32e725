import { Modal } from '@app/device/modal'
import { Backdrop } from '@app/device/modal/Backdrop'
import { useRef } from 'react'
import { FlatList, View } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { arrowKeys } from './arrowKeys'
import { isSameOption } from './DropDownMenu'
import type { Kit } from './kitProps'
import { Text } from './Text'
import { TouchableOpacity } from './TouchableOpacity'

type DropDownModalProps = Kit<{}> & {
  options: Record<string, any>[]
  selected?: Record<string, any>
  titleKey: string
  valueKey: string
  testID?: string
  onSelect: (option: any) => void
  onClose: () => void
}

export const DropDownModal = bindStyle('brivola.ui.DropDownModal')<DropDownModalProps>(
  ({ options, selected, titleKey, valueKey, testID, onSelect, onClose, style }) => {
    const chosen = useRef<View>(null)
    return (
      <Modal visible transparent animationType="fade" onShow={() => chosen.current?.focus()} onRequestClose={onClose}>
        <View style={leafStyle(style.layer)}>
          <Backdrop style={leafStyle(style.backdrop)} onPress={onClose} />
          <View {...arrowKeys} accessibilityRole="menu" style={leafStyle(style.list)}>
            <FlatList
              data={options}
              initialNumToRender={20}
              keyboardShouldPersistTaps="handled"
              keyExtractor={(option, index) => `${option[valueKey]}.${index}`}
              renderItem={({ item }) => {
                const isChosen = isSameOption(item, selected, valueKey)
                return (
                  <TouchableOpacity
                    ref={isChosen ? chosen : undefined}
                    accessibilityRole="menuitem"
                    accessibilityState={{ selected: isChosen }}
                    testID={testID && `${testID}.${item[valueKey]}`}
                    style={isChosen ? style.selectedModalItem : style.modalItem}
                    onPress={() => onSelect(item)}
                  >
                    <Text>{item[titleKey]}</Text>
                  </TouchableOpacity>
                )
              }}
            />
          </View>
        </View>
      </Modal>
    )
  },
)
