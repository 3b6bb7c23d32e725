import { showAlert } from '@app/device/alert'
import type { Country as ListedCountry } from '@app/device/countries'
import { useBusy } from '@app/framework'
import { announceChange, kindOf } from '@app/resources'
import { type Country, CURRENT_COUNTRY_KEY, noCountry, setCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getUser } from 'brivola.application/app/customer/selectors'
import { orTell } from 'brivola.application/app/start/orTell'
import { selectors } from 'brivola.i18n/app/state'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useState } from 'react'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { offerRestart } from '../language/appLanguage'
import { authService } from '../login/authService'
import { refreshProfile, updateProfile } from '../profile/updateProfile'
import { updateHiddenShortcuts } from '../protectedScreens/hiddenShortcuts'
import { fetchAcceptTos, fetchAppSettings, fetchExtensionSettings } from '../state/requests'
import { t } from '../texts'
import { allowedCountries } from './allowedCountries'
import { resolveCountryInfo } from './countryInfo'
import { setupScreenSettings } from './setupScreenSettings'

/** Returns the countries that the client serves, with their names in the app's language. */
export function useAllowedCountries(): ListedCountry[] {
  const locale = useSelector(selectors.getSelectedLocale)
  const [found, setFound] = useState<ListedCountry[]>([])
  useEffect(() => {
    const codes = setupScreenSettings.getAllowedCountryCodes()
    let isGone = false
    // For an empty list of codes, `allowedCountries` would return all countries.
    if (codes.length) {
      void orTell(async () => {
        const allowed = await allowedCountries(codes, locale)
        if (!isGone) setFound(allowed)
      })
    }
    return () => {
      isGone = true
    }
  }, [locale])
  return found
}

function useGuess(isEnabled: boolean, onGuessed: (country: Country) => void) {
  const [isGuessing, setGuessing] = useState(isEnabled)
  const report = useEffectEvent(onGuessed)
  useEffect(() => {
    let isGone = false
    async function guess() {
      const code = await authService.guessCountry()
      const country = setupScreenSettings.getAllowedCountryCodes().includes(code) ? await resolveCountryInfo(code) : undefined
      if (country?.cca2 && !isGone) report(country)
    }
    if (isEnabled) {
      guess()
        .catch(() => undefined)
        .finally(() => {
          if (!isGone) setGuessing(false)
        })
    }
    return () => {
      isGone = true
    }
  }, [isEnabled])
  return isGuessing
}

const alertSaving = () => showAlert(t('setupScreen.saveErrorTitle'), t('setupScreen.saveErrorMessage'))
/** Gives the server time to apply the new country, before the app loads the settings again. */
const SETTLING_S = 1

/** Saves the country that the customer chooses. Signed-in customers may have to accept the terms for that country first. */
export function useCountryChoice(onDone: () => void, allowGuess: boolean) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const locale = useSelector(selectors.getSelectedLocale)
  const isOnline = useSelector(getIsInternetAvailable)
  const [selected, select] = useState<Country>(noCountry)
  const { isBusy: isRunning, run } = useBusy()
  const [terms, setTerms] = useState<{ termsUrl?: string; privacyPolicyUrl?: string }>()
  const isBusy = isRunning || terms !== undefined
  // A guessed country doesn't replace one that the customer has chosen in the meantime.
  const isGuessing = useGuess(allowGuess, country => select(chosen => (chosen.cca2 ? chosen : country)))

  async function store(): Promise<boolean> {
    try {
      if (user?.id) {
        // The consent comes first. If only the country were saved, the app would never ask for the consent again.
        await dispatch(fetchAcceptTos(selected.cca2))
        const custom_fields = [{ key: CURRENT_COUNTRY_KEY, value: selected.cca2 }]
        await dispatch(updateProfile({ custom_fields }))
      }
      await delay(SETTLING_S)
      await setCurrentCountry({ cca2: selected.cca2, name: selected.name })
      return true
    } catch (error) {
      console.warn('Error occurred while saving selected country.', kindOf(error))
      return false
    }
  }

  async function save() {
    setTerms(undefined)
    if (!(await store())) return alertSaving()
    const locales = setupScreenSettings.getCountriesConfig()[selected.cca2]?.locales ?? []
    if (locales[0] && !locales.includes(locale ?? '') && (await offerRestart(locales[0], selected.name))) return undefined
    dispatch(announceChange('language'))
    try {
      if (isOnline) {
        // The new profile contains the consent that the customer has just given. Otherwise, the app would ask for it again.
        const profile = user?.id && dispatch(refreshProfile())
        await Promise.all([dispatch(fetchExtensionSettings()), dispatch(fetchAppSettings()), profile])
      }
      dispatch(updateHiddenShortcuts())
      // Disables the button until the customer selects a country again. A tab stays open, so it needs to work more than once.
      select(noCountry)
      return onDone()
    } catch {
      return showAlert(t('setupScreen.refetchErrorTitle'), t('setupScreen.refetchErrorMessage'))
    }
  }

  async function confirm() {
    const status = user?.id ? await authService.getTosStatus(selected.cca2) : undefined
    if (status && !status.success) return alertSaving()
    if (!status?.data?.required) return save()
    return setTerms({ termsUrl: status.data.tos_file, privacyPolicyUrl: status.data.privacy_file })
  }

  return {
    selected,
    /** Does nothing while a country is being saved. Otherwise, customers could accept the terms of a country without seeing them. */
    select(country: Country) {
      if (!isBusy) select(country)
    },
    isBusy,
    isGuessing,
    terms,
    confirm: () => run(confirm),
    acceptTerms: () => run(save),
    refuseTerms: () => setTerms(undefined),
  }
}
