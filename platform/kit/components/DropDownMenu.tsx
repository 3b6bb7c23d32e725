import { useState } from 'react'
import { View as NativeView, type TouchableOpacityProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { DropDownModal } from './DropDownModal'
import { shownOption } from './dropDownChoice'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { Text } from './Text'
import { TouchableOpacity } from './TouchableOpacity'
import { View } from './View'

export type DropDownMenuProps<T extends Record<string, any>> = Kit<TouchableOpacityProps> & {
  options: T[]
  selected?: T
  onSelect: (option: T) => void
  /** Where an option holds its text, and what tells it from the others. */
  titleKey: string
  valueKey: string
  icon?: string
  onOpen?: () => void
}

function Menu<T extends Record<string, any>>(props: DropDownMenuProps<T>) {
  const { options, selected, onSelect, titleKey, valueKey, icon = 'drop-down', onOpen, style, styleName, ...face } = props
  const [isOpen, setOpen] = useState(false)
  const shown = shownOption(options, selected, valueKey)
  const open = () => {
    setOpen(true)
    onOpen?.()
  }
  const choose = (option: T) => {
    setOpen(false)
    onSelect(option)
  }
  return (
    <NativeView style={leafStyle(style)}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        {...face}
        disabled={!options.length}
        style={style.horizontalContainer}
        onPress={open}
      >
        <View style={style.selectedOption}>
          <Text numberOfLines={1}>{shown?.[titleKey]}</Text>
          <Icon name={icon} />
        </View>
      </TouchableOpacity>
      {isOpen && (
        <DropDownModal
          {...{ options, titleKey, valueKey }}
          selected={shown}
          testID={face.testID}
          onSelect={choose}
          onClose={() => setOpen(false)}
        />
      )}
    </NativeView>
  )
}

/** Shows the chosen option and opens the list of all of them. */
export const DropDownMenu = bindStyle('brivola.ui.DropDownMenu')(Menu)
