import { createContext, useContext } from 'react'
import { type TouchableOpacityProps, View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders, type Kit } from './kitProps'
import { Text } from './Text'
import { Touchable } from './TouchableOpacity'

type Value = string | number | boolean | null

interface Choice {
  value?: Value
  onChange?: (value: any) => void
  disabled?: boolean
}

const GroupChoice = createContext<Choice>({})

type RadioProps = Kit<TouchableOpacityProps> & {
  value: Value
  innerColor?: string
  outerColor?: string
  innerSize?: number
  outerSize?: number
}

const RadioButton = bindStyle('brivola.ui.Radio')<RadioProps>(props => {
  const { value, innerColor, outerColor, innerSize, outerSize, children, style, ...face } = props
  const group = useContext(GroupChoice)
  const disabled = props.disabled || group.disabled
  const checked = group.value === value
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked, disabled: Boolean(disabled) }}
      {...face}
      disabled={disabled}
      style={style}
      onPress={event => {
        props.onPress?.(event)
        group.onChange?.(value)
      }}
    >
      <View style={ring(outerSize ?? style.outerSize, outerColor ?? style.outerColor)}>
        {checked && <View style={dot(innerSize ?? style.innerSize, innerColor ?? style.innerColor)} />}
      </View>
      <View style={leafStyle(style.label ?? {})}>
        {typeof children === 'string' || typeof children === 'number' ? <Text>{children}</Text> : children}
      </View>
    </Touchable>
  )
})

const ring = (size: number, borderColor: string) =>
  ({
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 2,
    borderColor,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const

/** The border fills the whole dot. It stays visible in contrast themes of Windows, which replace background colours. */
const dot = (size: number, color: string) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  borderWidth: size / 2,
  borderColor: color,
  backgroundColor: color,
})

type RadioGroupProps = Kit<ViewProps> & Choice & { horizontal?: boolean }

const RadioGroup = bindStyle('brivola.ui.RadioGroup', (props: RadioGroupProps) =>
  props.horizontal ? 'row' : '',
)<RadioGroupProps>(({ value, onChange, disabled, horizontal, style, styleName, children, ...props }) => (
  <View accessibilityRole="radiogroup" {...forScreenReaders(props)} style={leafStyle(style)}>
    <GroupChoice.Provider value={{ value, onChange, disabled }}>{children}</GroupChoice.Provider>
  </View>
))

/** One option of a `Radio.Group`. Its children are its label. */
export const Radio = Object.assign(RadioButton, { Group: RadioGroup })
