import { variable } from '@app/kit'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import type { ComponentProps } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { CountryPicker } from '../../fields/CountryPicker'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps, fieldLook } from './FieldFrame'

interface CountryPickerProps extends FieldProps, Omit<ComponentProps<typeof CountryPicker>, keyof FieldProps> {
  defaultValue?: Country
}

export function FlowCountryPicker({
  name = '',
  label,
  labelProps,
  containerStyle,
  defaultValue,
  style,
  ...props
}: CountryPickerProps) {
  const { value, isLocked, enter } = useField(name, defaultValue)
  const { row, text, placeholder } = fieldLook(useFault(name))
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <CountryPicker
        {...props}
        accessibilityLabel={label}
        selectedCountry={value}
        disabled={isLocked}
        onChange={enter}
        icon={<VrelIcon iconName="down-arrow" defaultIcon="down-arrow" iconStyle={{ color: variable('text.color') }} />}
        style={{
          ...style,
          button: { ...row, ...style?.button },
          buttonText: { ...text, flex: 1, paddingVertical: 0, ...style?.buttonText },
          notSelectedTextStyle: { ...placeholder, ...style?.notSelectedTextStyle },
        }}
      />
    </FieldFrame>
  )
}
