/*
 * Connects the shared country picker to a named field of the flow's form: the field supplies the
 * selected country and takes the new one, and the frame around it adds the label.
 */
import type { Country } from 'brivola.application/app/customer/currentCountry'
import type { ComponentProps } from 'react'
import { CountryPicker } from '../../fields/CountryPicker'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps, fieldLook } from './FieldFrame'

interface CountryPickerProps extends FieldProps, Omit<ComponentProps<typeof CountryPicker>, keyof FieldProps> {
  defaultValue?: Country
}

/** The country where the customer lives. */
export function FlowCountryPicker({
  name = '',
  label,
  labelProps,
  containerStyle,
  defaultValue,
  style,
  ...props
}: CountryPickerProps) {
  // These three are passed after the caller's remaining props, so selection, resting state and
  // change handler cannot be replaced from outside.
  const { value, isResting, enter } = useField(name, defaultValue)
  const { row } = fieldLook(useFault(name))
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <CountryPicker
        {...props}
        selectedCountry={value}
        disabled={isResting}
        onChange={enter}
        style={{ ...style, button: { ...row, justifyContent: 'flex-start', ...style?.button } }}
      />
    </FieldFrame>
  )
}
