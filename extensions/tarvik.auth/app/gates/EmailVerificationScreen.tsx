import { showAlert } from '@app/device/alert'
import { openUrl } from '@app/device/links'
import { useBusy } from '@app/framework'
import { bindStyle, Screen, ScrollView, type Styled, Text, Title, View } from '@app/kit'
import { isBusy } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getAccessToken, getUser } from 'brivola.application/app/customer/selectors'
import { useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import { useEffect, useEffectEvent } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { alertFailure } from '../errorTexts'
import { ext } from '../names'
import { isUserVerified } from '../profile/verification'
import { fetchUserProfile } from '../state/requests'
import { t } from '../texts'
import { sendVerificationEmail } from './emailVerification'
import { useLogout } from './useLogout'

/** Returns whether customers may still skip the verification. They may do so for some days after they have registered. */
export function isVerificationSkippable(dateJoined: string | undefined, days: number): boolean {
  const joined = dayjs(dateJoined ?? '')
  return joined.isValid() && joined.add(days, 'day').isAfter(dayjs())
}

/** Calls `onDone` once the address is verified. Checks again whenever the customer returns to the screen or the app. */
function useEmailVerification(onDone: () => void) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const accessToken = useSelector(getAccessToken)
  const resending = useBusy()
  const isVerified = isUserVerified(user)
  const reload = () => dispatch(fetchUserProfile())
  async function check() {
    try {
      await reload()
      if (isUserVerified(getUser(getStore().getState()))) return
      const { email = '' } = user ?? {}
      showAlert(t('emailVerificationScreen.notVerifiedTitle'), t('emailVerificationScreen.notVerifiedMessage', { email }))
    } catch (error) {
      alertFailure(error)
    }
  }

  const goOn = useEffectEvent(onDone)
  useEffect(() => {
    if (isVerified) goOn()
  }, [isVerified])
  // Failures are ignored here: the customer can check again with the button.
  useOnReturn(() => {
    if (!isVerified) reload().catch(() => undefined)
  })

  const resend = () =>
    resending.run(async () => {
      if (user?.email) await sendVerificationEmail(accessToken ?? '', user.email)
    })
  return { user, isLoading: isBusy(user) || resending.isBusy, check, resend }
}

interface Params {
  onEmailVerificationDone?: () => void
  onEmailVerificationSkipped?: () => void
}

const nothing = () => undefined
const LOGOUT_DELAY_MS = 100
/** Makes the text links tall enough to tap. */
const link = { paddingVertical: 13 }

/** Asks customers to verify their email address before they use the app. */
function EmailVerificationScreen({
  style,
  navigation,
  route,
}: ScreenProps<Params> & Styled<'tarvik.auth.EmailVerificationScreen'>) {
  const { leave } = useLogout(LOGOUT_DELAY_MS)
  useHiddenHeader(navigation)
  const { onEmailVerificationDone = nothing, onEmailVerificationSkipped } = getRouteParams({ route })
  const settings = useSelector(state => getVrelSettings(state, 'navigation')?.screens?.emailVerificationScreen?.props)
  const days = settings?.skippableDaysAmount ?? 0
  const { user, isLoading, check, resend } = useEmailVerification(onEmailVerificationDone)
  const isSkippable = isVerificationSkippable(user?.date_joined, days)
  const description = t(`emailVerificationScreen.${isSkippable ? 'skippableDescription' : 'description'}`, {
    email: user?.email ?? '',
    count: days,
    days,
  })
  const footer = t('emailVerificationScreen.footerContent')
  const [question, answer] = [
    t('emailVerificationScreen.emailButtonText.normal'),
    t('emailVerificationScreen.emailButtonText.highlighted'),
  ]

  return (
    <Screen testID="screen.emailVerification">
      <ScrollView contentContainerStyle={style.container}>
        <View styleName="h-center">
          <View style={style.textWrapper}>
            <Title style={style.title}>{t('emailVerificationScreen.title')}</Title>
            <VrelHtml
              html={`<p>${description}</p>`}
              styleName=""
              customTagStyles={style.htmlTags}
              customHandleLinkPress={url => openUrl(url)}
            />
          </View>
          <VrelButton
            fullWidth
            testID="button.reload"
            buttonStyle={style.button.buttonStyle}
            viewStyle={style.button.parentStyle}
            loading={isLoading}
            onPress={check}
          >
            <Text style={style.button.textStyle}>{t('emailVerificationScreen.buttonText')}</Text>
          </VrelButton>
          <Text
            accessibilityRole="button"
            accessibilityLabel={`${question.trim()} ${answer}`}
            testID="button.resendEmail"
            style={style.textButton}
            onPress={resend}
          >
            {question}
            <Text style={style.highlightedText}>{answer}</Text>
          </Text>
          {!isSkippable && (
            <View styleName="md-gutter-top">
              <Text
                accessibilityRole="button"
                testID="button.logout"
                style={{ ...style.textButton, ...style.highlightedText, ...link }}
                onPress={leave}
              >
                {t('emailVerificationScreen.logoutButtonText')}
              </Text>
            </View>
          )}
        </View>
        {isSkippable && (
          <Text
            accessibilityRole="button"
            testID="button.skip"
            style={{ ...style.textButton, ...style.highlightedText, ...link, marginTop: 15, marginBottom: 30 }}
            onPress={onEmailVerificationSkipped}
          >
            {t('emailVerificationScreen.skipButtonText')}
          </Text>
        )}
        {!isSkippable && Boolean(footer) && (
          <View styleName="md-gutter-horizontal" style={{ marginBottom: 30 }}>
            <VrelHtml html={footer} customTagStyles={style.htmlTags} />
          </View>
        )}
      </ScrollView>
    </Screen>
  )
}

export default bindStyle(ext('EmailVerificationScreen'))(EmailVerificationScreen)
