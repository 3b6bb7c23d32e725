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
import { isEntering, loginsEnded } from './signInWith'

/** What this run knows about the customer's session. */
export const sessionCheck = {
  isInvalid: false,
  /** The customer ends it himself, with his account. */
  isEnding: false,
}

/**
 * Returns undefined if the server didn't say: it may be in trouble, or a firewall or hotspot has answered with a page of its own.
 * Only the server's JSON ends a session.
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

/** The login begins the app anew. Who has written something may copy it before; then the next refusal tells him again. */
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

async function endInvalidSession(dispatch: Dispatch, usePrefetch: boolean): Promise<void> {
  const currentToken = () => getAccessToken(getStore().getState())
  const token = currentToken()
  if (!(await isSessionOver(dispatch, usePrefetch))) return
  // A device's account ends before its owner hears that he is signed in to another one.
  await loginsEnded()
  // No alert for a customer who deletes his account himself, nor when somebody has signed in meanwhile.
  if (sessionCheck.isEnding || currentToken() !== token) return
  sessionCheck.isInvalid = true
  tellSessionOver(dispatch)
}

let running: Promise<void> | undefined

/** Asks the server whether the session still counts, once at a time. One that is over leads to the login. */
export async function validateSession(dispatch: Dispatch, usePrefetch = false): Promise<void> {
  if (!sessionCheck.isInvalid) {
    running ??= endInvalidSession(dispatch, usePrefetch).finally(() => {
      running = undefined
    })
    await running
  }
  if (sessionCheck.isInvalid) throw new Error('The session is over')
}

/** For who has sent something: whether it was refused because the session is over, which the customer is told here. */
export const isToldSessionOver = async (refusal: unknown, dispatch: Dispatch): Promise<boolean> =>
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
 * A session may end while the app runs. Some requests are refused for reasons of their own: these must not ask again and again.
 * A device's account ends on the server while its owner signs in to one of his own, which is no reason to stop him.
 */
export const sessionMiddleware: Middleware<object, State, Dispatch> =
  ({ dispatch, getState }) =>
  next =>
  action => {
    const result = next(action)
    if (isRefused(action) && performance.now() - lastCheck > PAUSE_MS && getAccessToken(getState()) && !isEntering()) {
      lastCheck = performance.now()
      validateSession(dispatch).catch(() => undefined)
    }
    return result
  }
