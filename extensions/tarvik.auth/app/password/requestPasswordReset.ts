import { API_ENDPOINT, getClientId } from '@app/client'
import { path, request } from '@app/resources'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'

export type ResetResult = 'sent' | 'unknownEmail' | 'failed'

/** Has the server send instructions to the address. Nobody is signed in, so no token goes along. */
export async function requestPasswordReset(email: string): Promise<ResetResult> {
  try {
    const response = await request(API_ENDPOINT + path`/clients/${getClientId()}/request-password-reset/`, {
      method: 'POST',
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'Accept-Language': selectors.getSelectedLocale(getStore().getState()),
        'Vrelmont-Client-Id': String(getClientId()),
      },
      body: JSON.stringify({ email }),
    })
    if (!response.ok) return 'failed'
    const answer = await response.json().catch(() => ({}))
    return answer?.code === 'NO_EMAIL_FOUND' ? 'unknownEmail' : 'sent'
  } catch (error) {
    console.log('Attempt to send password reset email failed: ', (error as Error)?.name)
    return 'failed'
  }
}
