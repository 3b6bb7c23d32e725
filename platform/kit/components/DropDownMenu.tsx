import { type ReactElement, useState } from 'react'
import { View as NativeView, type TouchableOpacityProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { DropDownModal } from './DropDownModal'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { Text } from './Text'
import { TouchableOpacity } from './TouchableOpacity'
import { View } from './View'

type Option = Record<string, any>

type DropDownMenuProps<T extends Option> = Kit<TouchableOpacityProps> & {
  options: T[]
  selected?: T
  onSelect: (option: T) => void
  /** `titleKey` is the option's property with the text to show. `valueKey` is the property that identifies the option. */
  titleKey: string
  valueKey: string
  icon?: string
  onOpen?: () => void
}

/** Shows the chosen option, and opens the list of all options. */
export const DropDownMenu = bindStyle('brivola.ui.DropDownMenu')<DropDownMenuProps<Option>>(props => {
  const { options, selected, onSelect, titleKey, valueKey, icon = 'drop-down', onOpen, style, styleName, ...face } = props
  const [isOpen, setOpen] = useState(false)
  const shown = shownOption(options, selected, valueKey)
  const title = shown?.[titleKey]
  const open = () => {
    setOpen(true)
    onOpen?.()
  }
  const choose = (option: Option) => {
    setOpen(false)
    onSelect(option)
  }
  return (
    <NativeView style={leafStyle(style)}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        // Until something is chosen, the title is often the same as the label. Screen readers would read it twice.
        accessibilityValue={{ text: title === face.accessibilityLabel ? undefined : title }}
        hitSlop={{ top: 2, bottom: 2 }}
        {...face}
        disabled={face.disabled || !options.length}
        style={style.horizontalContainer}
        onPress={open}
      >
        <View style={style.selectedOption}>
          <Text numberOfLines={1}>{title}</Text>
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
}) as <T extends Option>(props: DropDownMenuProps<T>) => ReactElement

/** Compares options by value, because the chosen option is often a copy of the one in the list. */
export const isSameOption = (option: Option, other: Option | undefined, valueKey: string): boolean =>
  other?.[valueKey] !== undefined && option[valueKey] === other[valueKey]

/** Returns the chosen option, or the first one if none is chosen yet. */
function shownOption<T extends Option>(options: T[], selected: T | undefined, valueKey: string): T | undefined {
  return selected?.[valueKey] === undefined ? options[0] : selected
}
