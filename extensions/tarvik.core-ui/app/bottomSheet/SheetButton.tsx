import { bindStyle, Icon, type Style, Text, TouchableOpacity } from '@app/kit'
import type { ComponentProps } from 'react'
import { ext } from '../names'

type SheetButtonProps = Omit<ComponentProps<typeof TouchableOpacity>, 'onPress'> & {
  label?: string
  iconName?: string
  labelStyle?: Style
  iconStyle?: Style
  onPress?: () => void
}

const withoutLabel = { marginRight: 0 }

export const SheetButton = bindStyle(ext('BottomSheet.Button'))<SheetButtonProps>(props => {
  const { label = '', iconName = '', disabled = false, style, labelStyle, iconStyle, onPress, styleName, ...rest } = props
  const { disabledStyle, ...enabledStyle } = style
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...rest}
      activeOpacity={0.8}
      disabled={disabled}
      style={disabled ? { ...enabledStyle, ...disabledStyle } : enabledStyle}
      onPress={() => {
        if (!disabled) onPress?.()
      }}
    >
      {iconName !== '' && <Icon name={iconName} style={{ ...(label === '' && withoutLabel), ...iconStyle }} />}
      {label !== '' && <Text style={labelStyle}>{label}</Text>}
    </TouchableOpacity>
  )
})
