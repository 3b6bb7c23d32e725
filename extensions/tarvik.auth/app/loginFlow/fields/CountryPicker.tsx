/*
 * Places the plain country picker in the flow's field frame and ties its choice, resting state and
 * fault look to the form field of the given name.
 */
import type { Country } from 'brivola.application/app/customer/currentCountry'
import type { ComponentProps } from 'react'
import { CountryPicker as PlainCountryPicker } from '../../fields/CountryPicker'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps, fieldLook } from './FieldFrame'

/**
 * Props that both sides know are typed as the field's, so the plain picker's versions are left
 * out.
 */
interface CountryPickerProps extends FieldProps, Omit<ComponentProps<typeof PlainCountryPicker>, keyof FieldProps> {
  defaultValue?: Country
}

/** The country where the customer lives. */
export function CountryPicker({
  name = '',
  label,
  labelProps,
  containerStyle,
  defaultValue,
  style,
  ...props
}: CountryPickerProps) {
  const { value, isResting, enter } = useField(name, defaultValue)
  // The fault look comes first in the button's style, so a caller's own button style can override
  // it.
  const { row } = fieldLook(useFault(name))
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <PlainCountryPicker
        {...props}
        selectedCountry={value}
        disabled={isResting}
        onChange={enter}
        style={{ ...style, button: { ...row, justifyContent: 'flex-start', ...style?.button } }}
      />
    </FieldFrame>
  )
}
