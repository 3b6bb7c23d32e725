import type { Country } from '@app/device/countries'
import { bindStyle, Text, TouchableOpacity, variable } from '@app/kit'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useRef, useState } from 'react'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { TRANSLATION_MAPPING } from '../../country/countryTables'
import { CountryList } from '../../fields/CountryList'
import { ext } from '../../names'
import { getPhoneAuthCountryCodes, getVrelSettings } from '../../state/selectors'

interface CallingCodeProps {
  onChange: (digits: string) => void
  containerStyle?: object
  iconStyle?: object
  textStyle?: object
  style?: any
}

const loadCountries = () => import('@app/device/countries')

/** The country of a phone number, in front of it. */
export const CallingCode = bindStyle(ext('CountryPicker'))(({ onChange, style, ...props }: CallingCodeProps) => {
  const state = getStore().getState()
  const [country, setCountry] = useState(() => getVrelSettings(state, 'auth')?.phone_auth_country_prefix ?? 'AT')
  const [code, setCode] = useState('')
  const [offered, setOffered] = useState<Country[]>()
  const report = useRef(onChange)
  report.current = onChange
  useEffect(() => {
    loadCountries().then(({ callingCode }) => {
      const digits = callingCode(country) ?? ''
      setCode(digits)
      report.current(digits)
    })
  }, [country])

  async function open() {
    const { countries } = await loadCountries()
    const language = TRANSLATION_MAPPING[selectors.getSelectedLocale(state).toUpperCase()] ?? ''
    setOffered(countries(getPhoneAuthCountryCodes(state), language))
  }
  const choose = ({ cca2 }: Country) => {
    setCountry(cca2)
    setOffered(undefined)
  }
  const label = `${country} ${code && `+${code}`}`
  return (
    <>
      <TouchableOpacity
        testID="loginFlow.callingCode"
        accessibilityRole="button"
        accessibilityLabel={label}
        style={{ flexDirection: 'row', alignItems: 'center', ...props.containerStyle }}
        onPress={open}
      >
        <Text style={props.textStyle}>{label}</Text>
        <VrelIcon
          iconName="down-arrow"
          defaultIcon="down-arrow"
          iconStyle={{ color: variable('text.color'), ...props.iconStyle }}
        />
      </TouchableOpacity>
      {offered && (
        <CountryList
          countries={offered}
          style={style.countryPickerStyle ?? {}}
          onChoose={choose}
          onClose={() => setOffered(undefined)}
        />
      )}
    </>
  )
})
