import { type AnyComponent, getFontStyles, LINEHEIGHT_FACTOR, Radio, Text, TouchableOpacity, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Keyboard } from 'react-native'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { findChoice } from '../../fields/offeredChoices'
import { gendersOf } from '../../fields/profileFields'
import { plainAnswer } from '../../fields/sentAnswers'
import { t } from '../../texts'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps, fieldLook } from './FieldFrame'

export interface Option {
  label?: string
  value?: string | number
}

interface RadioPickerProps extends FieldProps {
  value?: string | number | null
  onValueChange: (value: string | number) => void
  options?: Option[]
  radioLabelStyle?: object
  radioProps?: object
  disabled?: boolean
}

/** Shows a few options side by side. */
export function RadioPicker({ value, onValueChange, options = [], radioLabelStyle, radioProps, ...props }: RadioPickerProps) {
  const { name, label, labelProps, containerStyle, testID, disabled } = props
  const complete = options.filter(({ label: text, value: own }) => text && own !== undefined)
  return (
    <FieldFrame
      {...{
        name,
        containerStyle,
        label,
        labelProps: { ...labelProps, labelTextStyle: { marginBottom: 5, ...labelProps?.labelTextStyle } },
      }}
    >
      <Radio.Group
        horizontal
        testID={testID}
        accessibilityLabel={label}
        value={findChoice(complete, value)?.value ?? null}
        disabled={disabled}
        onChange={onValueChange}
      >
        {complete.map(option => (
          <Radio key={option.value} value={option.value!} accessibilityLabel={option.label} {...radioProps}>
            <Text style={radioLabelStyle}>{option.label}</Text>
          </Radio>
        ))}
      </Radio.Group>
    </FieldFrame>
  )
}

interface GenderPickerProps extends Omit<RadioPickerProps, 'value' | 'onValueChange' | 'options'> {
  defaultValue?: string | null
  genders?: Option[]
}

export const offeredGenders = (isRequired?: boolean): Option[] =>
  gendersOf(getVrelSettings(getStore().getState(), 'auth') ?? {}, isRequired).map(({ title, value }) => ({ label: title, value }))

/** Nothing is chosen by default. An empty string would choose an option such as "Prefer not to say". */
export function GenderPicker({ name = '', defaultValue = null, genders = offeredGenders(), ...props }: GenderPickerProps) {
  const { value, isLocked, enter } = useField<string | number | null>(name, defaultValue)
  return <RadioPicker {...props} name={name} options={genders} value={value} disabled={isLocked} onValueChange={enter} />
}

interface SelectProps extends FieldProps {
  options?: Option[]
  defaultValue?: Option | Option['value']
  placeholder?: string
  /** Opens the screen's bottom sheet, which shows the options. */
  openBottomSheet?: (content: ReactNode) => void
  closeBottomSheet?: () => void
  touchBodyStyle?: object
  placeholderTextStyle?: object
  valueTextStyle?: object
  iconStyle?: object
}

/** Lets the customer choose one option from a list in the screen's bottom sheet. */
export function Select({
  name = '',
  options = [],
  defaultValue,
  placeholder: example,
  openBottomSheet,
  closeBottomSheet,
  ...props
}: SelectProps) {
  const { label, labelProps, containerStyle, testID } = props
  const { value, isLocked, enter } = useField<Option['value']>(name, plainAnswer(defaultValue) as Option['value'])
  const fault = useFault(name)
  const look = fieldLook(fault)
  const placeholder = example || t('loginFlow.choosePlaceholder')
  // Profiles from older versions of the app may contain the whole option.
  const current = findChoice(options, value)

  function choose(option: Option) {
    enter(option.value)
    closeBottomSheet?.()
  }
  function open() {
    Keyboard.dismiss()
    openBottomSheet?.(<Items options={options} chosen={current?.value} onChoose={choose} />)
  }
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <TouchableOpacity
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={label || undefined}
        accessibilityValue={{ text: current?.label ?? placeholder }}
        disabled={isLocked}
        style={{ ...look.row, ...props.touchBodyStyle }}
        onPress={open}
      >
        {current?.label ? (
          <Text style={{ ...look.text, ...props.valueTextStyle }}>{current.label}</Text>
        ) : (
          <Text style={{ ...look.text, ...look.placeholder, ...props.placeholderTextStyle }}>{placeholder}</Text>
        )}
        <VrelIcon
          iconName="down-arrow"
          defaultIcon="down-arrow"
          iconStyle={{ color: variable('text.color'), ...props.iconStyle }}
        />
      </TouchableOpacity>
    </FieldFrame>
  )
}

interface ItemsProps {
  options: Option[]
  chosen?: Option['value']
  onChoose: (option: Option) => void
  /** The bottom sheet's own component for buttons. On phones, pressing a normal button may drag the sheet instead. */
  TouchableComponent?: AnyComponent
}

const Items = ({ options, chosen, onChoose, TouchableComponent }: ItemsProps) => (
  <View style={{ paddingHorizontal: 15, paddingBottom: 30 }}>
    {options.map(option => (
      <ChoiceItem
        key={option.value}
        label={option.label}
        selected={option.value === chosen}
        TouchableComponent={TouchableComponent}
        onPress={() => onChoose(option)}
      />
    ))}
  </View>
)

interface ItemProps {
  label?: string
  selected?: boolean
  onPress?: () => void
  style?: object
  labelStyle?: object
  selectedLabelStyle?: object
  TouchableComponent?: AnyComponent
}

export function ChoiceItem({
  label = '',
  selected = false,
  onPress,
  style,
  TouchableComponent = TouchableOpacity,
  ...props
}: ItemProps) {
  const { labelStyle, selectedLabelStyle, ...touchable } = props
  if (!label) return null
  const text = { textAlign: 'center', lineHeight: variable('text.fontSize') * LINEHEIGHT_FACTOR, ...labelStyle }
  const chosen = { ...getFontStyles(variable('text.fontFamily'), '700'), opacity: 0.6, ...selectedLabelStyle }
  const row = { ...fieldLook().row, justifyContent: 'center', paddingVertical: variable('mediumGutter'), ...style }
  return (
    <TouchableComponent
      {...touchable}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected }}
      activeOpacity={0.8}
      disabled={selected}
      style={row}
      onPress={onPress}
    >
      <Text style={{ ...text, ...(selected && chosen) }}>{label}</Text>
    </TouchableComponent>
  )
}
