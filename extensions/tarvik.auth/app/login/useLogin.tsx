import { showAlert } from '@app/device/alert'
import { isBusy, kindOf, readFailure } from '@app/resources'
import { useScreenTitle } from 'brivola.navigation/app/header/useScreenTitle'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useLayoutEffect } from 'react'
import { shallowEqual } from 'react-redux'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../errorTexts'
import { setLoginScreenShown } from '../state/actions'
import { t } from '../texts'
import { useLoginBar } from './loginBar'
import { getLoginSettings } from './loginOptions'
import type { WayBackParams } from './withWayBack'

export type LoginScreenProps = ScreenProps<LoginParams>

interface LoginParams extends WayBackParams {
  /** For `EmailLoginScreen`: shows its fields above the other ways to sign in. */
  showNewDesign?: boolean
}

const providersWithTexts = ['facebook', 'google', 'apple'] as const

/** Shows the customer why a login has failed. Never logs the request, which contains passwords and tokens. */
export function explainFailure(error: unknown, provider = '', goBack = () => {}) {
  const { code } = readFailure(error)
  console.log('login failed for provider:', provider, kindOf(error))
  if (code === 'USER_DOES_NOT_EXIST') return alertFailure(error)
  const isDisabled = code === 'REGISTRATION_METHOD_DISABLED'
  const named = isDisabled && providersWithTexts.find(name => name === provider)
  const [title, message] = wordsFor(
    error,
    named ? t(`loginScreen.${named}.title`) : t('loginScreen.loginFailedTitle'),
    named ? t(`loginScreen.${named}.message`) : t('loginScreen.loginFailedMessage'),
  )
  const back = { text: t('loginScreen.disabledSocailRegistrationConfirm'), onPress: goBack }
  showAlert(title, message, isDisabled ? [back] : undefined)
}

/** The state and header that the classic login screens share. Without a `title`, the header shows the client's picture. */
export function useLogin({ navigation, route }: LoginScreenProps, title?: string) {
  const loginBar = useLoginBar()
  useScreenTitle(title)
  useLayoutEffect(() => {
    if (!title) navigation.setOptions(loginBar)
  }, [navigation, title, loginBar])
  const { canGoBack = true, onCancel = navigation.goBack } = getRouteParams({ route })
  const dispatch = useDispatch()
  const settings = useSelector(getLoginSettings, shallowEqual)
  const isLoading = useSelector(({ 'tarvik.auth': auth }) =>
    [auth.customUserFields, auth.appsettings, auth.extensionsettings].some(isBusy),
  )
  useEffect(() => void dispatch(setLoginScreenShown()), [dispatch])

  return {
    settings,
    isLoading,
    handleLoginFailed(error: unknown, provider = '') {
      // Without `canGoBack`, the previous screen would only open the login again.
      explainFailure(error, provider, canGoBack ? onCancel : undefined)
    },
  }
}

export type Login = ReturnType<typeof useLogin>
