import type { ComponentProps } from 'react'
import { CountryPicker as PlainCountryPicker } from '../../fields/CountryPicker'
import { FieldFrame, type FieldProps, fieldLook, useFault } from './FieldFrame'

type CountryPickerProps = FieldProps & ComponentProps<typeof PlainCountryPicker>

/** The country where the customer lives. */
export function CountryPicker({ name, label, labelProps, containerStyle, style, ...props }: CountryPickerProps) {
  const { row } = fieldLook(useFault(name))
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <PlainCountryPicker
        {...props}
        name={name}
        style={{ ...style, button: { ...row, justifyContent: 'flex-start', ...style?.button } }}
      />
    </FieldFrame>
  )
}
