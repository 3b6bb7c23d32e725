import { showAlert } from '@app/device/alert'
import { getExtension, useBusy } from '@app/framework'
import { entry } from '@app/resources'
import { useIsFocused } from '@react-navigation/native'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import {
  asSecret,
  getRouteParams,
  readSecret,
  type ScreenProps,
  type SecretParam,
} from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { getErrorMessage, getErrorTitle, getServerMessage } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure, errorMessages, errorTitles } from '../../errorTexts'
import { getClassicRegisterScreen } from '../../login/loginChoice'
import { isSignupClosed } from '../../login/loginOptions'
import { customLogin, loginWithConfig } from '../../login/loginRequests'
import type { Login } from '../../login/useLogin'
import { ext } from '../../names'
import type { Consent } from '../../terms/consent'
import { termsTexts } from '../../terms/documents'
import { t } from '../../texts'
import {
  CHOSEN_SCREEN,
  type Fields,
  failureCode,
  filledFields,
  findScreen,
  isIncomplete,
  mergeFields,
  type Typed,
} from './customScreen'
import { openAddress } from './openAddress'

interface CustomLoginParams extends Consent {
  /** The fields from the previous screen. */
  login?: SecretParam<Fields>
  customLoginScreenKey?: string
}

/** Closes the later login screens, and forgets the phone number: the customer may now use another one. */
function returnToFirstScreen() {
  NavigationStacks.closeStack(NAV_APP_SCREENS_STACK)
  getExtension<{ resetLogin?: () => void }>('tarvik.firebase-phone-auth')?.resetLogin?.()
}

type Action = { type?: string; props?: { customLoginScreenKey?: string } }

/**
 * The state and actions of a custom login screen. The client's settings decide for each error code whether an alert or another
 * screen is shown.
 */
export function useCustomLogin(props: ScreenProps<CustomLoginParams>, login: Login) {
  const params = getRouteParams(props)
  const dispatch = useDispatch()
  const [typed, setTyped] = useState<Typed>({})
  const [earlier, setEarlier] = useState<Fields>(() => readSecret(params.login) ?? {})
  const terms = useSelector(termsTexts)
  /** The terms that the customer has accepted on this or an earlier screen. In another tab, they can choose a country with others. */
  const [accepted, setAccepted] = useState(params.hasAgreed ? terms : undefined)
  const hasAgreed = accepted === terms
  const [, rerender] = useState(0)
  const { isBusy, run } = useBusy()
  // Renders again on focus, because the customer may have chosen another login screen in the meantime.
  useIsFocused()
  const screen = findScreen(login.settings, params.customLoginScreenKey, AsyncStorageUtils.getCachedItem(CHOSEN_SCREEN))
  const fields = mergeFields(screen, earlier, typed)

  function showError(error: unknown, code: string) {
    const buttons = (entry(screen.alerts, code)?.actions ?? []).map(({ text = 'OK', url }) => ({
      text,
      onPress() {
        if (url) openAddress(url, 'over the app')
      },
    }))
    // The app's own text for unknown accounts says that nobody can register here.
    const unknownAccount = isSignupClosed(getStore().getState()) ? code : 'INVALID_CREDENTIALS'
    const reason = code === 'USER_DOES_NOT_EXIST' && !getServerMessage(error) ? unknownAccount : error
    showAlert(
      getErrorTitle(reason, errorTitles),
      getErrorMessage(reason, errorMessages),
      buttons.length ? buttons : [{ text: 'OK' }],
    )
  }
  function handleError(error: unknown, sent: Fields, consent: Consent) {
    const code = failureCode(error)
    const next = entry(screen.screens, code)
    // If the client has removed that screen, this one would open again instead, with empty fields and without an explanation.
    if (!entry(login.settings.auth?.custom_authentication_screens, next)) return showError(error, code)
    const route = { ...consent, login: asSecret(sent), customLoginScreenKey: next }
    NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, { ...route, onCancel: returnToFirstScreen }, ext('CustomLoginScreen'))
  }

  /**
   * Signs in with the client's own customer database or, if there is a `query`, with the app's server. If that fails, shows an
   * alert or opens another screen, then rejects.
   */
  async function send(sent: Fields, agrees: boolean, query?: object) {
    const consent = { hasAgreed: agrees || hasAgreed }
    if (agrees) setAccepted(terms)
    try {
      const authenticator = login.settings.auth?.authenticators?.[0]?.name ?? ''
      return await dispatch(query ? loginWithConfig(sent, { ...query }, consent) : customLogin(authenticator, sent, consent))
    } catch (error) {
      handleError(error, sent, consent)
      throw error
    }
  }

  /**
   * Signs in with the token of a verified phone number. If that fails, the next attempt sends the token together with the form's
   * fields.
   */
  function sendToken(token: Fields, agrees: boolean, query?: object) {
    setEarlier(current => ({ ...current, ...token }))
    return send(token, agrees, query)
  }

  async function choose({ type, props: chosen }: Action) {
    if (type !== 'persist-custom-login-screen' && type !== 'persist-navigate-custom-login-screen') return
    await AsyncStorageUtils.setItem(CHOSEN_SCREEN, chosen?.customLoginScreenKey)
    if (type === 'persist-navigate-custom-login-screen') NavigationStacks.closeStack(NAV_APP_SCREENS_STACK)
    rerender(count => count + 1)
  }

  return {
    screen,
    isIncomplete: isIncomplete(fields),
    valueOf: (group: string, name: string) => (group === 'login' ? entry(fields, name) : entry(entry(typed, group), name)) ?? '',
    change: (group: string, name: string, text: string) =>
      setTyped(current => ({ ...current, [group]: { ...entry(current, group), [name]: text } })),
    /** Returns whether all fields are filled in. If not, shows an alert. */
    isReady() {
      if (isIncomplete(fields)) showAlert(t('customLoginScreen.emptyFieldsTitle'), t('customLoginScreen.emptyFieldsText'))
      return !isIncomplete(fields)
    },
    isBusy,
    logIn(agrees: boolean) {
      Keyboard.dismiss()
      run(() => send(fields, agrees).catch(() => undefined))
    },
    sendToken,
    register(added: object | undefined, excluded: unknown) {
      const state = getStore().getState()
      if (isSignupClosed(state)) return alertFailure('ACCOUNT_NOT_FOUND')
      const config = { ...added, ...filledFields(fields, excluded) }
      navigateTo(getClassicRegisterScreen(state), { customLoginConfig: asSecret(config), hasAgreed })
    },
    returnToFirstScreen,
    run: (actions: unknown) => {
      if (Array.isArray(actions)) for (const action of actions) void choose(action ?? {})
    },
  }
}

export type CustomLogin = ReturnType<typeof useCustomLogin>
