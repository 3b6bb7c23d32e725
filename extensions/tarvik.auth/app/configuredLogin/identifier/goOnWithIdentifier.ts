import { showAlert } from '@app/device/alert'
import { getStore } from 'brivola.redux/app/store'
import { alertFailure } from '../../errorTexts'
import { checkPlaceCategories } from '../../fields/emptyCategories'
import { authService, type IdentifierCheck } from '../../login/authService'
import { isSignupClosed } from '../../login/loginOptions'
import { getPhoneAuthHandler } from '../../login/phoneSignIn'
import { getCustomUserFields } from '../../state/selectors'
import { openStep } from '../buttons/openStep'
import { requestCode } from '../code/requestCode'
import { hasAgreedIn } from '../form/flowForm'
import { selectPhoneAuthStatus } from '../screens/selectScreens'
import { type FlowScreen, hasLeft, whileLocked } from '../step'

interface IdentifierOptions {
  /** Shows an error for phone numbers without an account, instead of registering them. */
  isLoginOnly?: boolean
  /** The step that opens if an email address has no account. */
  notFoundStep?: string
}

interface Options extends IdentifierOptions {
  flow: FlowScreen
  /** Called if the server suspects fraud. The login continues when `goOn` is called. */
  warn?: (goOn: () => void) => void
}

/**
 * Signs in with the code from the text message. If the phone has read the message by itself, the customer needn't type the code.
 */
export async function confirmNumber(flow: FlowScreen) {
  const { confirm, text } = flow.form.state().code
  if (!confirm) return
  // The step is locked during the request, because typing another digit would send the code a second time.
  const { error, errorTitle, errorMessage } = await whileLocked(flow, () => confirm(text))
  if (error) showAlert(errorTitle ?? '', errorMessage ?? '')
}

/**
 * Remembers the entered email address or phone number. Returns a function that returns whether the customer is still on the same
 * step and hasn't changed it.
 */
function noteIdentifier(flow: FlowScreen): () => boolean {
  const entered = () => flow.form.state().values.identifier
  const identifier = entered()
  return () => !hasLeft(flow) && entered() === identifier
}

/**
 * Sends a code by text message. Returns undefined if that fails, which an alert explains, or if the customer has gone back or
 * changed the number in the meantime.
 */
async function sendTextMessage({ formattedPhoneNumber }: IdentifierCheck, { flow, isLoginOnly }: Options) {
  const { form } = flow
  const authenticate = getPhoneAuthHandler(selectPhoneAuthStatus(getStore().getState()))
  if (typeof authenticate !== 'function') return alertFailure('UNEXPECTED_ERROR')
  const { values, code } = form.state()
  const { identifier = '' } = values
  const options = { isLoginOnly, hasAgreed: code.agreedNumber === identifier || hasAgreedIn(form.state()) }
  const isCurrent = noteIdentifier(flow)
  const { error, errorTitle, errorMessage, ...sent } = await authenticate(formattedPhoneNumber || identifier, options)
  if (!isCurrent()) return undefined
  if (error) return showAlert(errorTitle ?? '', errorMessage ?? '')
  form.setCode({ text: '', isComplete: false, confirm: sent.authenticate ?? undefined })
  return sent
}

const REGISTRATION = 'register_screen_0'

/** Returns whether the login can continue. Customers without an account need a next step, such as the registration. */
function canContinue(
  { isRegistered, isPhone }: IdentifierCheck,
  { isLoginOnly, notFoundStep = REGISTRATION }: IdentifierOptions,
): boolean {
  if (isRegistered) return true
  const isSignupOff = isSignupClosed(getStore().getState())
  return isPhone ? !isLoginOnly && !isSignupOff : !isSignupOff || !notFoundStep.includes('register_screen_')
}

/**
 * Asks the server whether the email address or phone number has an account. If the login can't continue, shows an alert and
 * returns undefined.
 */
export async function identify(flow: FlowScreen, options: IdentifierOptions): Promise<IdentifierCheck | undefined> {
  const isCurrent = noteIdentifier(flow)
  const [found] = await Promise.all([
    authService.checkIdentifier(flow.form.state().values.identifier ?? ''),
    checkPlaceCategories(getCustomUserFields(getStore().getState())),
  ])
  if (!isCurrent()) return undefined
  if (!found.error && canContinue(found, options)) return found
  alertFailure(found.error ? (found.failure ?? found.statusCode) : 'ACCOUNT_NOT_FOUND')
  return undefined
}

/** Opens the next step: the password, the code, or the registration if there is no account. */
export async function goOnWithIdentifier(check: IdentifierCheck, options: Options): Promise<void> {
  const { flow, notFoundStep = REGISTRATION, warn } = options
  const { form } = flow
  const open = (step: string) => openStep(step, { form })
  // The warning tells customers to sign in to their existing account, so those who do that don't get it.
  const warned = (goOn: () => unknown) => (check.isFraud && !check.isRegistered && warn ? warn(goOn) : goOn())

  if (check.isPhone) {
    const sent = await sendTextMessage(check, options)
    if (sent) await warned(() => (sent.isVerified ? confirmNumber(flow) : open('phone_auth_confirmation')))
  } else if (check.isEmail) {
    const { identifier = '', email = identifier } = form.state().values
    // Adds the email address to the form, so that it is sent although no step shows a field for it.
    form.addField('email', { settings: {} })
    form.enter({ email })
    if (!check.isRegistered) warned(() => open(notFoundStep))
    else if (check.hasPassword) open('login_screen_2')
    else await requestCode(identifier, flow)
  } else alertFailure('UNEXPECTED_ERROR')
}
