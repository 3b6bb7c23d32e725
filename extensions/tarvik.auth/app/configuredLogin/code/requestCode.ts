import { showAlert } from '@app/device/alert'
import { asSecret } from 'brivola.navigation/app/routing/routeParams'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { authService } from '../../login/authService'
import { ext } from '../../names'
import { t } from '../../texts'
import { openScreen } from '../buttons/openStep'
import { type FlowScreen, hasLeft } from '../step'

/** The screen for a code that is on its way to this address. */
export const openCodeScreen = (email: string, { form }: FlowScreen) =>
  openScreen(ext('OTPScreen'), {
    preFilledEmail: asSecret(email),
    verifyOnly: true,
    preventEmailEdit: true,
    loginOnly: true,
    isLoginFlow: true,
    hasAgreed: form.state().hasAgreed,
  })

/** Has a code sent by e-mail; its screen follows. */
export async function requestCode(email: string, flow: FlowScreen): Promise<void> {
  const { success, error } = await authService.requestOTP(email)
  if (hasLeft(flow)) return
  if (success) openCodeScreen(email, flow)
  else showAlert(...wordsFor(error, t('otpScreen.otpRequestErrorTitle'), t('otpScreen.otpRequestErrorMessage')))
}
