import { type InviteCodeAnswer, redeemInviteCode } from 'brivola.application/app/customer/redeemInviteCode'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles } from '../errorTexts'
import { isMaybeReceived, retryIfLost } from '../points/retryIfLost'
import { t } from '../texts'

export interface InvitationOutcome {
  title: string
  text: string
  hasFailed: boolean
  /** True if the response was lost, and the customer may have the points. */
  isUnclear?: boolean
}

interface Situation {
  isDeviceUser: boolean
  /** A code can be redeemed for this many days after the customer has registered. */
  redeemTimeout: number
}

function describeSuccess({ points = 0, code }: InviteCodeAnswer, isDeviceUser: boolean): InvitationOutcome {
  if (!points) {
    return { title: t('friendInviteCongratsTitle'), text: t('friendInviteCongratsText'), hasFailed: false }
  }
  if (code === 'INVITE_NEEDS_EMAIL_VERIFICATION') {
    return isDeviceUser
      ? {
          title: t('friendInviteCongratsNeedsSignupEmailVerificationTitle'),
          text: t('friendInviteCongratsNeedsSignupEmailVerificationText'),
          hasFailed: false,
        }
      : {
          title: t('friendInviteCongratsNeedsEmailVerificationTitle'),
          text: t('friendInviteCongratsNeedsEmailVerificationText'),
          hasFailed: false,
        }
  }
  if (code === 'INVITE_NEEDS_PURCHASE_VERIFICATION') {
    return {
      title: t('friendInviteCongratsNeedsPurchaseVerificationTitle'),
      text: t('friendInviteCongratsNeedsPurchaseVerificationText'),
      hasFailed: false,
    }
  }
  const text = t('friendInviteCongratsWithPointsText', { count: points })
  return { title: t('friendInviteCongratsWithPointsTitle'), text, hasFailed: false }
}

/** Redeems a friend's invite code, and returns the texts that explain the result. Never rejects. */
export async function redeemInvitation(inviteCode: string, situation: Situation): Promise<InvitationOutcome> {
  let requests = 0
  try {
    const answer = await retryIfLost<InviteCodeAnswer>(
      () => {
        requests++
        return redeemInviteCode(inviteCode)
      },
      points => ({ success: true, points }),
    )
    // The first request has succeeded, but its response was lost. The points may only come after the first purchase.
    const wasAccepted = requests > 1 && answer.code === 'CANNOT_REDEEM_INVITE_CODE'
    if (answer.success || wasAccepted) return describeSuccess(answer, situation.isDeviceUser)
    const text =
      answer.code === 'CANNOT_REDEEM_INVITE_CODE'
        ? t('friendInviteCannotRedeem', { count: situation.redeemTimeout })
        : getErrorMessage(answer, errorMessages)
    return { title: getErrorTitle(answer, errorTitles), text, hasFailed: true }
  } catch (error) {
    const [title, text] = [getErrorTitle(error, errorTitles), getErrorMessage(error, errorMessages)]
    return { title, text, hasFailed: true, isUnclear: isMaybeReceived(error) }
  }
}
