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

/** Asks the server whether the session is over. Returns undefined if the answer is unclear, such as a firewall's error page. */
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
 * Asks the customer to sign in again, which restarts the app. If they have typed a text, they can close the alert and copy
 * the text first. The alert returns when the server next rejects a request.
 */
function askToSignInAgain(dispatch: Dispatch) {
  const text = t('validateSession.alertText')
  const logIn = { text: t('loginButtonText'), onPress: () => dispatch(logout()) }
  const backToText: AlertButton = {
    text: t('validateSession.backToText'),
    style: 'cancel',
    isPreferred: true,
    onPress() {
      sessionCheck.isInvalid = false
      lastCheck = Number.NEGATIVE_INFINITY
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

/**
 * Asks the customer to sign in again if the session is over. Returns false if the session must be checked again later, for example
 * because the server didn't respond.
 */
async function endInvalidSession(dispatch: Dispatch, usePrefetch: boolean): Promise<boolean> {
  const currentToken = () => getAccessToken(getStore().getState())
  const token = currentToken()
  const isOver = await isSessionOver(dispatch, usePrefetch)
  if (!isOver) return isOver === false
  // Waits for logins in progress. If one succeeds, the customer needs no alert about the old session.
  await loginsEnded()
  // No alert if the customer is deleting the account, or if somebody has signed in in the meantime.
  if (sessionCheck.isEnding || currentToken() !== token) return false
  sessionCheck.isInvalid = true
  askToSignInAgain(dispatch)
  return true
}

let running: Promise<boolean> | undefined

/**
 * Asks the server whether the session is still valid. If it is over, asks the customer to sign in again and rejects. Resolves to
 * false if the server gave no clear answer.
 */
export async function validateSession(dispatch: Dispatch, usePrefetch = false): Promise<boolean> {
  let isChecked = true
  if (!sessionCheck.isInvalid) {
    running ??= endInvalidSession(dispatch, usePrefetch).finally(() => {
      running = undefined
    })
    isChecked = await running
  }
  if (sessionCheck.isInvalid) throw new Error('The session is over')
  return isChecked
}

/** If a request failed because the session is over, asks the customer to sign in again and returns true. */
export const alertIfSessionOver = async (error: unknown, dispatch: Dispatch): Promise<boolean> =>
  readFailure(error).status === 401 &&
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

/** Checks the session when the server rejects a request with status 401. After a clear answer, pauses for a minute. */
export const sessionMiddleware: Middleware<object, State, Dispatch> =
  ({ dispatch, getState }) =>
  next =>
  action => {
    const result = next(action)
    if (isRefused(action) && performance.now() - lastCheck > PAUSE_MS && getAccessToken(getState()) && !isLoginSucceeding()) {
      lastCheck = performance.now()
      validateSession(dispatch).then(
        isChecked => {
          if (!isChecked) lastCheck = Number.NEGATIVE_INFINITY
        },
        () => undefined,
      )
    }
    return result
  }
