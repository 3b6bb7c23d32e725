import { withTimeout } from '@app/device/with-timeout'
import { type Dispatch, kindOf, withToken } from '@app/resources'
import { acceptTos } from '../state/requests'

/** Remembers whether the customer has accepted the terms, until the login can send their consent to the server. */
export interface Consent {
  hasAgreed?: boolean
}

const LIMIT_MS = 5000

/** Never rejects. If the server doesn't respond, the login continues, and the app asks for consent again later. */
export const recordConsent = (dispatch: Dispatch, token: string): Promise<unknown> =>
  withTimeout(LIMIT_MS, dispatch(withToken(acceptTos(), token))).catch(error =>
    console.warn('The consent to the terms could not be recorded', kindOf(error)),
  )
