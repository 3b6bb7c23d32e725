import { showAlert } from '@app/device/alert'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { authService } from '../../login/authService'
import { paramsForSentCode } from '../../login/useOneTimeCode'
import { ext } from '../../names'
import { t } from '../../texts'
import { openScreen } from '../buttons/openStep'
import { hasAgreedIn } from '../form/flowForm'
import { type FlowScreen, hasLeft } from '../step'

/** Opens the screen for a code that was sent to this address. */
export const openCodeScreen = (email: string, { form }: FlowScreen) =>
  openScreen(ext('OTPScreen'), {
    ...paramsForSentCode(email),
    isLoginFlow: true,
    hasAgreed: hasAgreedIn(form.state()),
  })

/** Requests a code by email, then opens the screen for it. */
export async function requestCode(email: string, flow: FlowScreen): Promise<void> {
  const { success, error } = await authService.requestOTP(email)
  if (hasLeft(flow)) return
  if (success) openCodeScreen(email, flow)
  else showAlert(...wordsFor(error, t('otpScreen.otpRequestErrorTitle'), t('otpScreen.otpRequestErrorMessage')))
}

/** Offers to send a login code, because the email address already has an account. */
export const offerCode = (email: string, flow: FlowScreen) =>
  showAlert(t('errorTitles.userAlreadyExists'), t('loginFlow.codeOffer.message'), [
    { text: t('otpScreen.getOtpButtonText'), onPress: () => void requestCode(email, flow) },
    { text: t('loginFlow.codeOffer.cancelButtonText'), style: 'cancel' },
  ])
