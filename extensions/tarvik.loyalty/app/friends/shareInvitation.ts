import { showAlert } from '@app/device/alert'
import { SHEET_CLOSED, share } from '@app/device/share'
import { readFailure, type State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import type { ServerSettings } from '@app/settings/server'
import { parseTemplate } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { t } from '../texts'

interface Invitation {
  inviteUrl?: string
  inviteCode: string
  inviteeAcceptPoints: number
  clientName: string
}

/** Opens the share sheet for the customer's invite code. Shows an alert if the code can't be shared. */
export async function shareFriendInviteCode({ inviteUrl, inviteCode, inviteeAcceptPoints: count, clientName }: Invitation) {
  const alertError = (message: string) => showAlert(t('friendInviteScreen.errorTitle'), message)
  if (!inviteUrl) return alertError(t('friendInviteScreen.invalidInviteUrl'))
  if (!inviteCode) return alertError(t('friendInviteScreen.noInviteCode'))
  const text = parseTemplate(t('friendInviteShareMessage', { count, inviteCode }))
  const message = `${text}\n${createUrl(inviteUrl, { invite_code: inviteCode })}`
  try {
    await share({ subject: t('friendInviteShareSubject', { clientName }), title: '', message })
  } catch (error) {
    if (readFailure(error).code === SHEET_CLOSED) return
    console.debug('The invite link could not be shared')
    alertError(error instanceof Error ? error.message : '')
  }
}

type InviteSettings = NonNullable<ServerSettings['friend-invites']>

/** Returns the settings for inviting friends, or undefined if the client doesn't offer that. */
export const getInviteSettings = (state: State): InviteSettings | undefined => getVrelSettings(state, 'friend-invites')

/** Adds parameters to an address. Any query or fragment that the address already had is removed. */
export function createUrl(address: string, params: Record<string, unknown>): string {
  const definedParams = Object.entries(params).filter(([, value]) => value !== undefined && value !== null)
  const query = new URLSearchParams(definedParams.map(([name, value]) => [name, String(value)])).toString()
  const base = address.split(/[?#]/)[0]
  return query ? `${base}?${query}` : base!
}
