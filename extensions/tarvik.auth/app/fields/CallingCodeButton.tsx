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
  /** Two letters, as are those of the list. */
  countryCode: string
  /** An empty list offers every country. */
  phoneAuthCountryCodes?: string[]
  /** Shows the country, which can't be changed meanwhile. */
  loading?: boolean
  countryPickerClosing?: () => void
  countryCodeUpdated?: (countryCode: string) => void
  /** Draws the button's face in place of flag and calling code. */
  render?: (country: { countryCallingCode: string; countryCode: string }) => ReactNode
  searchPlaceholder?: string
  testID?: string
  accessibilityLabel?: string
}

/** Digits without "+"; `otherwise` until they are known. */
export function useCallingCode(countryCode: string, otherwise = ''): string {
  const [code, setCode] = useState(otherwise)
  useEffect(() => {
    let isCurrent = true
    loadCountries()
      .then(({ callingCode }) => isCurrent && setCode(callingCode(countryCode) ?? ''))
      .catch(() => undefined)
    return () => {
      isCurrent = false
    }
  }, [countryCode])
  return code
}

/** A short list is seen at a glance. */
const SHORT_LIST = 10
const flagStyle = { fontSize: 25, lineHeight: 33, marginRight: 6 }

/** The country in front of a phone number. A press opens the list of those that may be chosen, with their calling codes. */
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

    // Settings may name a country that there isn't: nobody would get a text message.
    const replace = useRef(async (_: string) => {})
    replace.current = async missing => {
      const { callingCode } = await loadCountries()
      if (callingCode(missing)) return
      const others = await findOffered()
      props.countryCodeUpdated?.((others.find(({ cca2 }) => cca2 === DEFAULT_COUNTRY) ?? others[0]!).cca2)
    }
    useEffect(() => void replace.current(countryCode).catch(() => undefined), [countryCode])

    function close() {
      setOffered(undefined)
      props.countryPickerClosing?.()
    }
    function choose({ cca2 }: Country) {
      props.countryCodeUpdated?.(cca2)
      close()
    }
    const face = props.render?.({ countryCallingCode, countryCode }) ?? (
      <View
        styleName="horizontal v-center"
        style={{ height: 43, borderBottomWidth: 1, borderBottomColor: color, opacity: loading ? 0.3 : 1 }}
      >
        <Text style={flagStyle}>{flag(countryCode)}</Text>
        <Text>+{countryCallingCode}</Text>
        <Icon name="drop-down" style={style.dropDownIconStyle} />
      </View>
    )
    if (loading) return face
    return (
      <>
        <TouchableOpacity
          testID={props.testID ?? 'button.callingCode'}
          accessibilityRole="button"
          accessibilityLabel={props.accessibilityLabel ?? `${countryCode} +${countryCallingCode}`}
          onPress={open}
        >
          {face}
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
