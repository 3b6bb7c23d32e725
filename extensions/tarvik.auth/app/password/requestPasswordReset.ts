import { getClientId } from '@app/client'
import { kindOf, path } from '@app/resources'
import { apiRequest } from '../session/apiRequest'

export type ResetResult = 'sent' | 'unknownEmail' | 'failed'

/** Has the server send instructions to the address. Nobody is signed in, so no token goes along. */
export async function requestPasswordReset(email: string): Promise<ResetResult> {
  try {
    const address = path`/clients/${getClientId()}/request-password-reset/`
    const { code } = await apiRequest(address, { method: 'POST', token: null, body: { email } })
    return code === 'NO_EMAIL_FOUND' ? 'unknownEmail' : 'sent'
  } catch (error) {
    console.log('Attempt to send password reset email failed: ', kindOf(error))
    return 'failed'
  }
}
