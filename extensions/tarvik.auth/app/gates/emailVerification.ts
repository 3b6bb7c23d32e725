import { showAlert } from '@app/device/alert'
import { kindOf } from '@app/resources'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { t } from 'tarvik.vrelmont/app/texts'
import { isUserVerified } from '../profile/verification'

/** Sends the customer a mail to verify their address, and shows whether that worked. */
export async function sendVerificationEmail(accessToken: string, email: string): Promise<unknown> {
  try {
    const answer = await apiRequest('/users/request-email-activation/', { method: 'POST', token: accessToken })
    showAlert(t('emailVerification.verificationSentTitle'), t('emailVerification.verificationSentMessage', { email }))
    return answer
  } catch (error) {
    console.warn('Error sending verification email: ', kindOf(error))
    const [title, message] = [
      t('emailVerification.verificationErrorTitle'),
      t('emailVerification.verificationErrorMessage', { email }),
    ]
    showAlert(...wordsFor(error, title, message))
    return error
  }
}

/** Runs the action if the customer's address is verified. Otherwise offers to send the verification mail. */
export async function verifyEmailAddress(accessToken: string, user: UserProfile, action: () => Promise<unknown>): Promise<void> {
  if (isUserVerified(user)) {
    await action()
    return
  }
  showAlert(
    t('emailVerification.verificationNeededTitle'),
    t('emailVerification.verificationNeededMessage'),
    [
      { text: t('emailVerification.cancleButtonText'), style: 'cancel' },
      {
        text: t('emailVerification.sendButtonText'),
        onPress: () => void sendVerificationEmail(accessToken, user.email ?? ''),
      },
    ],
    { cancelable: false },
  )
}
