import { showAlert } from '@app/device/alert'
import { useBusy, useOnce } from '@app/framework'
import { bindStyle, ScrollView, Spinner, type StyleOf, Text, Title, TouchableOpacity, View } from '@app/kit'
import { type Dispatch, kindOf } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRepeated } from 'brivola.application/app/customer/apiRequest'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import { MODAL, NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import {
  asSecret,
  getRouteParams,
  readSecret,
  type ScreenProps,
  type SecretParam,
} from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks, replaceInModal } from 'brivola.navigation/app/routing/stacks'
import { useDispatch } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useEffect, useRef, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { delayedAlert } from 'tarvik.vrelmont/app/dialogs/alerts'
import { isLoginFlowEnabled, isOffered } from '../login/loginOptions'
import { loginWithMagicToken } from '../login/loginRequests'
import { ext } from '../names'
import { dropLogins } from '../session/signInWith'
import { logout } from '../state/actions'
import type { Consent } from '../terms/consent'
import { TOSModal } from '../terms/TOSModal'
import { t } from '../texts'
import type { MagicLink } from './magicLink'

type Look = StyleOf<'tarvik.auth.MagicLinkModal'>

const CODE_SCREEN = ext('OTPScreen')
/** Returns to the login, if it was open. */
const close = () => NavigationStacks.closeScreens(MODAL, screen => screen === ext('MagicLinkModal'))
const alertFailure = () => showAlert(t('magicLinkModal.loginErrorTitle'), t('magicLinkModal.loginErrorMessage'))

interface Place {
  navigation: ScreenProps['navigation']
  cameFromCodeScreen: boolean
}

/** Opens the screen for the login code, which is in the same email as the link. */
function openCodeScreen(email: string, { navigation, cameFromCodeScreen }: Place, consent: Consent) {
  const params = { ...consent, preFilledEmail: asSecret(email) }
  if (!isLoginFlowEnabled()) {
    NavigationStacks.openStack(ext(), params, CODE_SCREEN)
    if (cameFromCodeScreen) alertFailure()
    return
  }
  const isAlone = (navigation.getState()?.routes.length ?? 1) < 2
  if (isAlone) return replaceInModal(CODE_SCREEN, params)
  if (cameFromCodeScreen) navigation.pop()
  else replaceInModal(CODE_SCREEN, { ...params, verifyOnly: true, preventEmailEdit: true })
  alertFailure()
}

/** Offers another login method if the link no longer works. */
function fallBack({ email, phone }: MagicLink, place: Place, consent: Consent) {
  if (email) return openCodeScreen(email, place, consent)
  const auth = getVrelSettings(getStore().getState(), 'auth')
  const extension = (['phone', 'sms'] as const).find(option => isOffered(option, { auth, config: {} }))
  if (phone && extension) {
    const id = extension === 'phone' ? 'tarvik.firebase-phone-auth' : 'tarvik.phone-auth'
    const params = { ...consent, preFilledPhoneNumber: asSecret(phone) }
    return NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, `${id}.PhoneNumberScreen`)
  }
  close()
  showAlert(t('magicLinkModal.loginErrorTitle'), t('errorMessages.unexpectedError'))
}

/**
 * Shows which account the customer is now signed in to. The link may come from somebody else and lead to that person's account,
 * which would then get the customer's points.
 */
function tellWhoseAccount(dispatch: Dispatch) {
  const { email, phone_number, name } = getUser(getStore().getState()) ?? {}
  const message = t('magicLinkModal.signedInMessage', { account: email || phone_number || name })
  delayedAlert(t('magicLinkModal.signedInTitle'), message, [
    { text: t('logoutAlertConfirm'), onPress: () => dispatch(logout()) },
    { text: 'OK', style: 'cancel' },
  ])
}

function useMagicLink(link: MagicLink, place: Place) {
  const dispatch: Dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  const isReplaced = useRef(false)
  useEffect(
    () => () => {
      isReplaced.current = true
    },
    [],
  )
  async function logIn(consent: Consent) {
    const isScreenOpen = noteScreen()
    const isOpen = () => isScreenOpen() && !isReplaced.current
    const tryOnce = async () => (isOpen() ? dispatch(loginWithMagicToken(link.token, consent)) : undefined)
    try {
      const result = await apiRepeated(tryOnce)
      if (result && !place.cameFromCodeScreen) tellWhoseAccount(dispatch)
      // Without a result, the customer has cancelled the login.
      if (!result && isOpen()) close()
      return result
    } catch (error) {
      console.warn('The login link was refused.', kindOf(error))
      return isOpen() ? fallBack(link, place, consent) : undefined
    }
  }
  return { isLoading: isBusy, follow: (consent: Consent) => run(() => logIn(consent)) }
}

type Params = { link?: SecretParam<MagicLink> }

/** Signs customers in with the link from their mail, once they agree to the terms. */
const LinkLogin = bindStyle(ext('MagicLinkModal'))<ScreenProps<Params>>(({ navigation, route, style }) => {
  useHiddenHeader(navigation)
  const { link: secret, previousRoute } = getRouteParams({ route })
  const [link] = useState<MagicLink>(() => readSecret(secret) ?? { token: '' })
  const cameFromCodeScreen = previousRoute?.name === CODE_SCREEN
  const skipsTerms = Boolean(link.tosAccepted || cameFromCodeScreen)
  const [isAsking, setAsking] = useState(!skipsTerms)
  const { isLoading, follow } = useMagicLink(link, { navigation, cameFromCodeScreen })

  useOnce(() => {
    dropLogins()
    if (skipsTerms) follow({ hasAgreed: cameFromCodeScreen && previousRoute?.params?.hasAgreed })
  })

  const accept = () => {
    setAsking(false)
    follow({ hasAgreed: true })
  }
  const content = () => {
    if (isLoading || skipsTerms) {
      return (
        <>
          <View style={style.contentBox}>
            <Spinner styleName="md-gutter-bottom" />
          </View>
          <View styleName="horizontal h-center lg-gutter-bottom">
            <VrelButton
              fullWidth
              testID="magicLink.cancel"
              styleName="general md-vrel-button secondary"
              viewStyle={style.buttonParentStyle}
              onPress={close}
            >
              <Text>{t('magicLinkModal.cancelButtonText')}</Text>
            </VrelButton>
          </View>
        </>
      )
    }
    return isAsking ? null : <TermsRefused style={style} onConfirm={() => setAsking(true)} onCancel={close} />
  }
  return (
    <ScrollView
      testID="screen.magicLink"
      style={{ backgroundColor: style.backgroundColor }}
      contentContainerStyle={style.container}
    >
      <TOSModal visible={isAsking} onAccept={accept} onReject={() => setAsking(false)} />
      {content()}
    </ScrollView>
  )
})

/** Signs the customer in with a link. If another link arrives meanwhile, starts again with the new one. */
export default function MagicLinkModal(props: ScreenProps<Params>) {
  return <LinkLogin key={readSecret(getRouteParams(props).link)?.token} {...props} />
}

const TermsRefused = ({ style, onConfirm, onCancel }: { style: Look; onConfirm: () => void; onCancel: () => void }) => (
  <>
    <View style={style.contentBox}>
      <Title styleName="md-gutter-bottom h-center" style={style.title}>
        {t('magicLinkModal.tosTitle')}
      </Title>
      <Text styleName="h-center">{t('magicLinkModal.tosDescription')}</Text>
    </View>
    <VrelButton fullWidth testID="magicLink.terms" viewStyle={style.buttonParentStyle} onPress={onConfirm}>
      <Text>{t('magicLinkModal.tosButtonText')}</Text>
    </VrelButton>
    <View styleName="horizontal h-center lg-gutter-bottom">
      <TouchableOpacity accessibilityRole="button" testID="magicLink.cancel" onPress={onCancel}>
        <Text style={style.linkButtonText}>{t('magicLinkModal.cancelButtonText')}</Text>
      </TouchableOpacity>
    </View>
  </>
)
