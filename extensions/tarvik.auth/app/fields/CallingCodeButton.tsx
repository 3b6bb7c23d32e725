import type { Country } from '@app/device/countries'
import { flag } from '@app/device/countries/flag'
import { bindStyle, Icon, Text, TouchableOpacity, View } from '@app/kit'
import { DEFAULT_COUNTRY } from '@app/settings/selectors'
import { orTell } from 'brivola.application/app/start/orTell'
import { selectors } from 'brivola.i18n/app/state'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { allowedCountries, loadCountries } from '../country/allowedCountries'
import { CountryList } from './CountryList'

export interface CountryPickerButtonProps {
  /** The country's two-letter code. */
  countryCode: string
  /** The two-letter codes of the countries to choose from. An empty list offers all countries. */
  phoneAuthCountryCodes?: string[]
  /** While this is true, for example during a request, the customer can't change the country. */
  loading?: boolean
  countryPickerClosing?: () => void
  countryCodeUpdated?: (countryCode: string) => void
  /** Replaces the button's content, which is the flag and the calling code. */
  render?: (country: { countryCallingCode: string; countryCode: string }) => ReactNode
  searchPlaceholder?: string
  testID?: string
  accessibilityLabel?: string
}

/** Returns a country's calling code without "+", or `fallback` until the list of countries has loaded. */
export function useCallingCode(countryCode: string, fallback = ''): string {
  const [code, setCode] = useState(fallback)
  useEffect(() => {
    let isCurrent = true
    loadCountries()
      .then(({ callingCode }) => {
        if (isCurrent) setCode(callingCode(countryCode) ?? '')
      })
      .catch(() => undefined)
    return () => {
      isCurrent = false
    }
  }, [countryCode])
  return code
}

/** Lists of countries up to this length have no search field. */
const SHORT_LIST = 10
const flagStyle = { fontSize: 25, lineHeight: 33, marginRight: 6 }

/** Shows the country of a phone number. Pressing it opens a list of countries with their calling codes. */
export const CallingCodeButton = bindStyle('tarvik.firebase-phone-auth.CountryPickerButton')<CountryPickerButtonProps>(
  ({ countryCode, phoneAuthCountryCodes = [], loading = false, style, ...props }) => {
    const locale = useSelector(selectors.getSelectedLocale)
    const countryCallingCode = useCallingCode(countryCode, '43')
    const [offered, setOffered] = useState<Country[]>()
    const { color } = style.countryPickerStyle ?? {}

    async function findOffered() {
      const allowed = await allowedCountries(phoneAuthCountryCodes, locale)
      return allowed.filter(({ callingCode }) => callingCode.length)
    }
    const open = () => orTell(async () => setOffered(await findOffered()))

    // If the country from the settings doesn't exist, chooses another one: phone numbers need a calling code.
    const replaceUnknown = useRef(async (_: string) => {})
    replaceUnknown.current = async code => {
      const { callingCode } = await loadCountries()
      if (callingCode(code)) return
      const known = await findOffered()
      props.countryCodeUpdated?.((known.find(({ cca2 }) => cca2 === DEFAULT_COUNTRY) ?? known[0]!).cca2)
    }
    useEffect(() => void replaceUnknown.current(countryCode).catch(() => undefined), [countryCode])

    function close() {
      setOffered(undefined)
      props.countryPickerClosing?.()
    }
    function choose({ cca2 }: Country) {
      props.countryCodeUpdated?.(cca2)
      close()
    }
    const content = props.render?.({ countryCallingCode, countryCode }) ?? (
      <View
        styleName="horizontal v-center"
        style={{ height: 43, borderBottomWidth: 1, borderBottomColor: color, opacity: loading ? 0.3 : 1 }}
      >
        <Text style={flagStyle}>{flag(countryCode)}</Text>
        <Text>+{countryCallingCode}</Text>
        <Icon name="drop-down" style={style.dropDownIconStyle} />
      </View>
    )
    if (loading) return content
    return (
      <>
        <TouchableOpacity
          testID={props.testID ?? 'button.callingCode'}
          accessibilityRole="button"
          accessibilityLabel={props.accessibilityLabel ?? `${countryCode} +${countryCallingCode}`}
          onPress={open}
        >
          {content}
        </TouchableOpacity>
        {offered && (
          <CountryList
            hasCallingCodes
            hasSearch={offered.length > SHORT_LIST}
            searchPlaceholder={props.searchPlaceholder}
            chosenCode={countryCode}
            countries={offered}
            style={style.countryPickerStyle ?? {}}
            onChoose={choose}
            onClose={close}
          />
        )}
      </>
    )
  },
)
