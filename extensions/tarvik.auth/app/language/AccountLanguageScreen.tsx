import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { bindStyle, List, Screen, Spinner, type Styled, Text, TouchableOpacity, View } from '@app/kit'
import { languageConfig } from '@app/settings'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/state/actions'
import { I18n } from 'brivola.i18n/app/I18n'
import { selectors } from 'brivola.i18n/app/state'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { setupScreenSettings } from '../country/setupScreenSettings'
import { alertFailure } from '../errorTexts'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { attempt } from '../session/beforeLogout'
import { t } from '../texts'
import { shouldChangeLocale, storeAppLocale, updateUserLocale } from './appLanguage'

/** Asks before changing the language, because that restarts the app. */
function useLanguageChoice() {
  const dispatch = useDispatch()
  const current = useSelector(selectors.getSelectedLocale)
  const isSignedIn = useSelector(isAuthenticated)
  const user = useSelector(getUser)
  const [selected, setSelected] = useState(current)
  const { isBusy, run } = useBusy()

  async function change(locale: string) {
    if (await storeAppLocale(locale)) {
      // Without a limit, a slow server could make the app restart a minute later, while the customer is doing something else.
      if (isSignedIn) await attempt('The profile keeps its language', () => updateUserLocale(dispatch, user, locale, false))
      dispatch(restartApp())
    } else {
      setSelected(current)
      alertFailure('UNEXPECTED_ERROR')
    }
  }

  function choose(locale: string) {
    setSelected(locale)
    if (locale === current) return
    const buttons = [
      { text: t('selectLanguageScreen.alertConfirmButtonText'), onPress: () => run(() => change(locale)) },
      { text: t('selectLanguageScreen.alertCancelButtonText'), style: 'cancel' as const, onPress: () => setSelected(current) },
    ]
    const message = t('selectLanguageScreen.alertConfirmMessage')
    showAlert(t('selectLanguageScreen.alertConfirmText'), message, buttons, { cancelable: true })
  }
  return { selected, isLoading: isBusy, choose }
}

const nameOf = (locale: string): string => I18n.t(ext(`selectLanguageScreen.${locale}`), { defaultValue: '' })

/**
 * Returns the languages to choose from. Visitors only get those of their country, because the app's next start would change any
 * other language back.
 */
function offeredLanguages(isVisitor: boolean): string[] {
  const all = languageConfig.supported_languages.filter(nameOf)
  if (!isVisitor || !setupScreenSettings.isEnabled()) return all
  const country = getCurrentCountry()
  const usual = all.filter(locale => !shouldChangeLocale(country, locale))
  return usual.length ? usual : all
}

const besideIcon = { marginLeft: 12 }

/** Lets customers choose the app's language, signed in or not. */
function AccountLanguageScreen({ style }: Styled<'tarvik.auth.SelectLanguageScreen'>) {
  const { selected, isLoading, choose } = useLanguageChoice()
  const isVisitor = !useSelector(isAuthenticated)

  function renderLanguage({ item: locale }: { item: string }) {
    const icon = locale === selected ? 'checkbox-on' : 'checkbox-off'
    return (
      <TouchableOpacity
        testID={`item.${nameOf(locale)}.${icon}`}
        accessibilityRole="radio"
        accessibilityState={{ checked: locale === selected }}
        onPress={() => choose(locale)}
      >
        <View style={style.container}>
          <VrelIcon defaultIcon={icon} style={{ iconStyle: style.icon }} />
          <View styleName="vertical" style={besideIcon}>
            <Text style={style.text}>{nameOf(locale)}</Text>
          </View>
        </View>
      </TouchableOpacity>
    )
  }
  return (
    <Screen testID="screen.selectLanguage">
      <List
        data={offeredLanguages(isVisitor)}
        extraData={selected}
        keyExtractor={(locale: string) => locale}
        renderItem={renderLanguage}
        ListHeaderComponent={isLoading ? <Spinner styleName="xl-gutter" /> : null}
      />
    </Screen>
  )
}

export default loginRequired(bindStyle(ext('SelectLanguageScreen'))(AccountLanguageScreen), false)
