import { countries, flag, type Country as ListedCountry } from '@app/device/countries'
import { bindStyle, Caption, Text, TouchableOpacity, View } from '@app/kit'
import { selectors } from 'brivola.i18n/app/state'
import { useState } from 'react'
import { useSelector } from 'react-redux'
import { TRANSLATION_MAPPING } from '../country/countryTables'
import { type Country, noCountry } from '../country/currentCountry'
import { ext } from '../names'
import { getAllowedCountries } from '../state/selectors'
import { t } from '../texts'
import { CountryList } from './CountryList'

export interface CountryPickerProps {
  selectedCountry?: Country
  /** Those of the client's settings when absent; an empty list offers every country. */
  allowedCountryCodes?: string[]
  onChange?: (country: Country) => void
  onClose?: () => void
  placeholder?: string
  testID?: string
  label?: string
  labelProps?: object
  containerStyle?: object
  disabled?: boolean
  style?: any
}

const FLAG_SIZE = 25
const flagStyle = { fontSize: FLAG_SIZE, lineHeight: FLAG_SIZE * 1.3, marginRight: 8 }

/** Shows a country and opens the list of those that may be chosen. */
export const CountryPicker = bindStyle(ext('CountryPicker'))((props: CountryPickerProps) => {
  const { selectedCountry = noCountry, onChange, onClose, testID = 'countryPicker', label = '', style } = props
  const { placeholder = t('countryPicker.buttonText') } = props
  const locale = useSelector(selectors.getSelectedLocale) || 'de'
  const defaultCodes = useSelector(getAllowedCountries)
  const [isOpen, setOpen] = useState(false)
  const isChosen = Boolean(selectedCountry.cca2)

  function close() {
    setOpen(false)
    onClose?.()
  }
  const choose = ({ cca2, name }: ListedCountry) => {
    onChange?.({ cca2, name })
    close()
  }
  return (
    <View style={props.containerStyle}>
      {label !== '' && <Caption {...props.labelProps}>{label}</Caption>}
      <TouchableOpacity
        testID={testID}
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={selectedCountry.name || placeholder}
        accessibilityState={{ disabled: Boolean(props.disabled), selected: isChosen }}
        disabled={props.disabled}
        style={style.button}
        onPress={() => setOpen(true)}
      >
        {isChosen && <Text style={flagStyle}>{flag(selectedCountry.cca2)}</Text>}
        <Text style={{ ...style.buttonText, ...(!isChosen && style.notSelectedTextStyle) }}>
          {selectedCountry.name || placeholder}
        </Text>
      </TouchableOpacity>
      {isOpen && (
        <CountryList
          // The names stand in the language of the app.
          countries={countries(props.allowedCountryCodes ?? defaultCodes, TRANSLATION_MAPPING[locale.toUpperCase()] ?? '')}
          style={style.countryPickerStyle ?? {}}
          onChoose={choose}
          onClose={close}
        />
      )}
    </View>
  )
})
