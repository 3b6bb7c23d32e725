import { showAlert } from '@app/device/alert'
import { share } from '@app/device/share'
import { parseTemplate } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { createUrl } from '../requests/createUrl'
import { t } from '../texts'

interface Invitation {
  inviteUrl?: string
  inviteCode: string
  inviteeAcceptPoints: number
  clientName: string
}

const SHEET_CLOSED = 'User did not share'

/** Hands the customer's code to an app of his choice. Reports its own failures. */
export async function shareFriendInviteCode({ inviteUrl, inviteCode, inviteeAcceptPoints: count, clientName }: Invitation) {
  const alertError = (message: string) => showAlert(t('friendInviteScreen.errorTitle'), message)
  if (!inviteUrl) return alertError(t('friendInviteScreen.invalidInviteUrl'))
  if (!inviteCode) return alertError(t('friendInviteScreen.noInviteCode'))
  const text = parseTemplate(t('friendInviteShareMessage', { count, inviteCode }))
  const message = `${text}\n${createUrl(inviteUrl, { invite_code: inviteCode })}`
  try {
    await share({ subject: t('friendInviteShareSubject', { clientName }), title: '', message })
  } catch (error: any) {
    const reason = error?.message ?? ''
    if (reason === SHEET_CLOSED) return
    console.debug('Failed to share Friend invite Link')
    alertError(reason)
  }
}
