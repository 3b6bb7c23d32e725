import type { Country as ListedCountry } from '@app/device/countries'
import { flag } from '@app/device/countries/flag'
import { bindStyle, Caption, Text, TouchableOpacity, View } from '@app/kit'
import { getAllowedCountries } from '@app/settings/selectors'
import { type Country, noCountry } from 'brivola.application/app/customer/currentCountry'
import { orTell } from 'brivola.application/app/start/orTell'
import { selectors } from 'brivola.i18n/app/state'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useEffect, useState } from 'react'
import { allowedCountries, loadCountries } from '../country/allowedCountries'
import { ext } from '../names'
import { t } from '../texts'
import { CountryList } from './CountryList'

export interface CountryPickerProps {
  selectedCountry?: Country
  /** Defaults to the countries in the client's settings. An empty list offers all countries. */
  allowedCountryCodes?: string[]
  onChange?: (country: Country) => void
  onClose?: () => void
  placeholder?: string
  /** For fields whose visible label is outside this component. */
  accessibilityLabel?: string
  testID?: string
  label?: string
  labelProps?: object
  containerStyle?: object
  disabled?: boolean
  /** Shown at the end of the field. */
  icon?: ReactNode
}

const FLAG_SIZE = 25
const flagStyle = { fontSize: FLAG_SIZE, lineHeight: FLAG_SIZE * 1.3, marginRight: 8 }

/** Shows a country. Pressing it opens the list of countries to choose from. */
export const CountryPicker = bindStyle(ext('CountryPicker'))<CountryPickerProps>(props => {
  const { selectedCountry = noCountry, onClose, testID = 'countryPicker', label = '', disabled = false, style } = props
  const { placeholder = t('countryPicker.buttonText') } = props
  const locale = useSelector(selectors.getSelectedLocale)
  const defaultCodes = useSelector(getAllowedCountries)
  const [offered, setOffered] = useState<ListedCountry[]>()
  const isChosen = Boolean(selectedCountry.cca2)

  useEffect(() => void loadCountries().catch(() => undefined), [])

  const open = () => orTell(async () => setOffered(await allowedCountries(props.allowedCountryCodes ?? defaultCodes, locale)))
  function close() {
    setOffered(undefined)
    onClose?.()
  }
  const choose = ({ cca2, name }: ListedCountry) => {
    props.onChange?.({ cca2, name })
    close()
  }
  return (
    <View style={props.containerStyle}>
      {label !== '' && <Caption {...props.labelProps}>{label}</Caption>}
      <TouchableOpacity
        testID={testID}
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityLabel={props.accessibilityLabel || label || placeholder}
        accessibilityValue={{ text: selectedCountry.name || undefined }}
        accessibilityState={{ disabled }}
        disabled={disabled}
        style={style.button}
        onPress={open}
      >
        {isChosen && <Text style={flagStyle}>{flag(selectedCountry.cca2)}</Text>}
        <Text style={{ ...style.buttonText, ...(!isChosen && style.notSelectedTextStyle) }}>
          {selectedCountry.name || placeholder}
        </Text>
        {props.icon}
      </TouchableOpacity>
      {offered && <CountryList countries={offered} style={style.countryPickerStyle ?? {}} onChoose={choose} onClose={close} />}
    </View>
  )
})
