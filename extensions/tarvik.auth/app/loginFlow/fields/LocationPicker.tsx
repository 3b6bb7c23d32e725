/*
 * Lets the customer choose a place with a picker that getPlacePicker supplies, and keeps the
 * choice in the form under the field's name. The form holds a reduced copy of the place, shaped so
 * that other parts of the flow can read its value like that of other fields.
 */
import { useEffect, useState } from 'react'
import { getPlacePicker } from '../../fields/customUserFields'
import { useForm, useFormDispatch } from '../../fields/formState'
import type { ChosenPlace } from '../../fields/LocationCustomUserField'
import { FieldFrame, type FieldProps, fieldLook, useFault } from './FieldFrame'

interface LocationPickerProps extends FieldProps {
  defaultValue?: ChosenPlace
  placeholder?: string
  queryParams?: object
  pickerStyle?: { container?: object; [part: string]: unknown }
}

/** One of the client's places. An app without places has no such field. */
export function LocationPicker({
  name = '',
  defaultValue,
  placeholder,
  queryParams,
  pickerStyle,
  ...props
}: LocationPickerProps) {
  const { label, labelProps, containerStyle, testID } = props
  // The picker is looked up once per mounting. The arrow function matters: React would call a
  // component passed directly as the initial state.
  const [Picker] = useState(() => getPlacePicker())
  const dispatch = useFormDispatch()
  const fault = useFault(name)
  const { value, processing } = useForm<ChosenPlace | undefined>(name, { defaultValue })
  // A field without a name writes nothing, since its place would otherwise land under an empty
  // key.
  const write = (place?: ChosenPlace) => name && dispatch?.({ type: 'UPDATE', name, value: place })
  // biome-ignore lint/correctness/useExhaustiveDependencies: the field stands in the form from its first showing on
  useEffect(() => void (value || write(defaultValue)), [])
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!Picker) return null
  const { borderBottomWidth, borderBottomColor } = fieldLook(fault).row
  const line = { borderBottomWidth, borderBottomColor }
  const container = { paddingHorizontal: 0, paddingVertical: 10.5, ...line, ...pickerStyle?.container }
  // Choosing id 7 named 'North' stores 7 both as id and as value; the value is what a VALUE_CHECK
  // condition compares.
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <Picker
        showIcon
        testID={testID}
        placeholder={placeholder || undefined}
        selectedShop={value || undefined}
        queryParams={queryParams}
        disabled={processing}
        style={{ ...pickerStyle, container }}
        onShopSelect={({ id, name: title, logo }: ChosenPlace) => write({ name: title, id, logo, value: id })}
      />
    </FieldFrame>
  )
}
