import { Text, View, variable } from '@app/kit'
import { getPhoneAuthCountry, getPhoneAuthCountryCodes } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useRef, useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { CallingCodeButton, useCallingCode } from '../../fields/CallingCodeButton'

interface CallingCodeProps {
  onChange: (digits: string) => void
  isDisabled: boolean
  containerStyle?: object
  iconStyle?: object
  textStyle?: object
}

/** Shows the country and calling code in front of a phone number, and lets the customer change them. */
export function CallingCode({ onChange, isDisabled, containerStyle, iconStyle, textStyle }: CallingCodeProps) {
  const [codes] = useState(() => getPhoneAuthCountryCodes(getStore().getState()))
  const [country, setCountry] = useState(() => getPhoneAuthCountry(getStore().getState()))
  const callingCode = useCallingCode(country)
  const report = useRef(onChange)
  report.current = onChange
  useEffect(() => report.current(callingCode), [callingCode])

  const label = `${country} ${callingCode && `+${callingCode}`}`
  return (
    <CallingCodeButton
      testID="loginFlow.callingCode"
      accessibilityLabel={label}
      loading={isDisabled}
      countryCode={country}
      phoneAuthCountryCodes={codes}
      countryCodeUpdated={setCountry}
      render={() => (
        <View style={{ flexDirection: 'row', alignItems: 'center', ...containerStyle }}>
          <Text style={textStyle}>{label}</Text>
          <VrelIcon
            iconName="down-arrow"
            defaultIcon="down-arrow"
            iconStyle={{ color: variable('text.color'), width: 16, height: 16, ...iconStyle }}
          />
        </View>
      )}
    />
  )
}
