import { type AlertButton, showAlert } from '@app/device/alert'
import { type Dispatch, hasType, isLoadFailure, kindOf, readFailure, type State } from '@app/resources'
import { SESSION_REFUSED } from 'brivola.application/app/customer/events'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import type { Middleware } from 'redux'
import { withHint } from 'tarvik.vrelmont/app/errors/errorTexts'
import { hasTypedText } from '../fields/useTyped'
import { logout } from '../state/actions'
import { fetchValidateSession } from '../state/requests'
import { VALIDATE_SESSION_SCHEMA } from '../state/schemas'
import { t } from '../texts'
import { isLoginSucceeding, loginsEnded } from './signInWith'

/** The state of the customer's session since the app has started. */
export const sessionCheck = {
  isInvalid: false,
  /** The customer is deleting their account, which also ends the session. */
  isEnding: false,
}

/**
 * Asks the server whether the session is over. Returns undefined if that stays unknown: the server may have failed, or a firewall
 * or hotspot has responded with a page of its own. Only JSON from the server ends a session.
 */
export async function isSessionOver(dispatch: Dispatch, usePrefetch = false): Promise<boolean | undefined> {
  try {
    const { payload } = await dispatch(fetchValidateSession(usePrefetch))
    return payload?.valid === false
  } catch (error) {
    console.log('The session could not be checked', kindOf(error))
    const { status, answer } = readFailure(error)
    return (answer && (status === 401 || status === 403)) || undefined
  }
}

/**
 * Asks the customer to sign in again, which restarts the app. Customers who have typed something can go back and copy it first.
 * The next refused request then asks them again.
 */
function tellSessionOver(dispatch: Dispatch) {
  const text = t('validateSession.alertText')
  const logIn = { text: t('loginButtonText'), onPress: () => dispatch(logout()) }
  const backToText: AlertButton = {
    text: t('validateSession.backToText'),
    style: 'cancel',
    onPress() {
      sessionCheck.isInvalid = false
    },
  }
  const hasText = hasTypedText(getStore().getState())
  showAlert(
    t('validateSession.alertTitle'),
    withHint(text, hasText && t('validateSession.typedHint')),
    hasText ? [backToText, logIn] : [{ ...logIn, text: 'OK' }],
    { cancelable: false },
  )
}

/** Returns false if the next refused request must start another check: the server didn't respond, or the customer wasn't told. */
async function endInvalidSession(dispatch: Dispatch, usePrefetch: boolean): Promise<boolean> {
  const currentToken = () => getAccessToken(getStore().getState())
  const token = currentToken()
  const isOver = await isSessionOver(dispatch, usePrefetch)
  if (!isOver) return isOver === false
  // The server may end the device's own account while the customer is still signing in to another one.
  await loginsEnded()
  // No alert if the customer is deleting the account, or if somebody has signed in in the meantime.
  if (sessionCheck.isEnding || currentToken() !== token) return false
  sessionCheck.isInvalid = true
  tellSessionOver(dispatch)
  return true
}

let running: Promise<boolean> | undefined

/**
 * Asks the server whether the session is still valid. Overlapping calls share one request. If the session is over, tells the
 * customer and rejects. Resolves to false if the next refused request must start another check.
 */
export async function validateSession(dispatch: Dispatch, usePrefetch = false): Promise<boolean> {
  let isSettled = true
  if (!sessionCheck.isInvalid) {
    running ??= endInvalidSession(dispatch, usePrefetch).finally(() => {
      running = undefined
    })
    isSettled = await running
  }
  if (sessionCheck.isInvalid) throw new Error('The session is over')
  return isSettled
}

/** Returns whether a request was refused because the session is over. If so, the customer has been told. */
export const alertIfSessionOver = async (refusal: unknown, dispatch: Dispatch): Promise<boolean> =>
  readFailure(refusal).status === 401 &&
  Boolean(getAccessToken(getStore().getState())) &&
  validateSession(dispatch).then(
    () => false,
    () => true,
  )

const PAUSE_MS = 60_000
let lastCheck = Number.NEGATIVE_INFINITY

const isRefused = (action: unknown) =>
  hasType(action, SESSION_REFUSED) ||
  (isLoadFailure(action) && action.status === 401 && action.meta.schema !== VALIDATE_SESSION_SCHEMA)

/**
 * Checks the session if a request is refused. A settled check holds for a minute, because some requests are refused for other
 * reasons. Doesn't check during a login, because the server may end the device's own account then.
 */
export const sessionMiddleware: Middleware<object, State, Dispatch> =
  ({ dispatch, getState }) =>
  next =>
  action => {
    const result = next(action)
    if (isRefused(action) && performance.now() - lastCheck > PAUSE_MS && getAccessToken(getState()) && !isLoginSucceeding()) {
      lastCheck = performance.now()
      validateSession(dispatch).then(
        isSettled => {
          if (!isSettled) lastCheck = Number.NEGATIVE_INFINITY
        },
        () => undefined,
      )
    }
    return result
  }
