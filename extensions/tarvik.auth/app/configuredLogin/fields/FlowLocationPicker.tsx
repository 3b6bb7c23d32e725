import { useState } from 'react'
import { getPlacePicker } from '../../fields/customUserFields'
import type { ChosenPlace } from '../../fields/LocationCustomUserField'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps, fieldLook } from './FieldFrame'

interface LocationPickerProps extends FieldProps {
  defaultValue?: ChosenPlace
  placeholder?: string
  queryParams?: object
  pickerStyle?: { container?: object; [part: string]: unknown }
}

/** Lets the customer choose one of the client's places. Apps without places don't show the field. */
export function FlowLocationPicker({
  name = '',
  defaultValue,
  placeholder,
  queryParams,
  pickerStyle,
  ...props
}: LocationPickerProps) {
  const { label, labelProps, containerStyle, testID } = props
  const [Picker] = useState(() => getPlacePicker())
  const fault = useFault(name)
  const { value, isLocked, enter } = useField(name, defaultValue)
  if (!Picker) return null
  const container = { paddingHorizontal: 0, ...fieldLook(fault).row, ...pickerStyle?.container }
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <Picker
        showIcon
        testID={testID}
        accessibilityLabel={label}
        placeholder={placeholder || undefined}
        selectedShop={value || undefined}
        queryParams={queryParams}
        disabled={isLocked}
        style={{ ...pickerStyle, container }}
        onShopSelect={({ id, name: title, logo }: ChosenPlace) => enter({ name: title, id, logo, value: id })}
      />
    </FieldFrame>
  )
}
