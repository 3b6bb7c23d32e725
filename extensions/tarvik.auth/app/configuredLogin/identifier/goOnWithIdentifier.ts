import { showAlert } from '@app/device/alert'
import { getStore } from 'brivola.redux/app/store'
import { alertFailure } from '../../errorTexts'
import { lookForPlaces } from '../../fields/emptyCategories'
import { authService, type IdentifierCheck } from '../../login/authService'
import { getPhoneAuthHandler } from '../../login/loginChoice'
import { isSignupClosed } from '../../login/loginOptions'
import { getCustomUserFields } from '../../state/selectors'
import type { Consent } from '../../terms/consent'
import { openStep } from '../buttons/openStep'
import { requestCode } from '../code/requestCode'
import { hasAgreedIn } from '../form/flowForm'
import { selectPhoneAuthStatus } from '../screens/selectScreens'
import { type FlowScreen, hasLeft, whileResting } from '../step'

interface Ways {
  /** Nobody registers with a phone number here. */
  isLoginOnly?: boolean
  /** Where an unknown e-mail address leads. */
  notFoundStep?: string
}

interface Options extends Ways, Consent {
  flow: FlowScreen
  /** Stands before a new account that the server suspects. */
  warn?: (goOn: () => void) => void
}

/** Signs in with the code of the text message, or without one when the number is known to be the customer's. */
export async function confirmNumber(flow: FlowScreen) {
  const { confirm, text } = flow.form.state().code
  if (!confirm) return
  // Another digit would send a second code.
  const { error, errorTitle, errorMessage } = await whileResting(flow, () => confirm(text))
  if (error) showAlert(errorTitle ?? '', errorMessage ?? '')
}

/** Nothing when it failed. */
async function sendTextMessage({ formattedPhoneNumber }: IdentifierCheck, { flow: { form }, isLoginOnly, hasAgreed }: Options) {
  const authenticate = getPhoneAuthHandler(selectPhoneAuthStatus(getStore().getState()))
  if (typeof authenticate !== 'function') return alertFailure('UNEXPECTED_ERROR')
  const number = formattedPhoneNumber || form.state().values.identifier || ''
  const options = { isLoginOnly, hasAgreed: hasAgreed || hasAgreedIn(form.state()) }
  const { error, errorTitle, errorMessage, ...sent } = await authenticate(number, options)
  if (error) return showAlert(errorTitle ?? '', errorMessage ?? '')
  form.setCode({ text: '', isComplete: false, confirm: sent.authenticate ?? undefined })
  return sent
}

const REGISTRATION = 'register_screen_0'

/** A client who has closed his registration may lead to a page of his own that tells why. */
function mayGoOn({ isRegistered, isPhone }: IdentifierCheck, { isLoginOnly, notFoundStep = REGISTRATION }: Ways): boolean {
  if (isRegistered) return true
  const isClosed = isSignupClosed(getStore().getState())
  return isPhone ? !isLoginOnly && !isClosed : !isClosed || !notFoundStep.includes('register_screen_')
}

/** Asks the server who an address or number belongs to; nothing when there is no going on, which the customer is told. */
export async function identify(flow: FlowScreen, ways: Ways): Promise<IdentifierCheck | undefined> {
  const [found] = await Promise.all([
    authService.checkIdentifier(flow.form.state().values.identifier ?? ''),
    lookForPlaces(getCustomUserFields(getStore().getState())),
  ])
  if (hasLeft(flow)) return undefined
  if (!found.error && mayGoOn(found, ways)) return found
  alertFailure(found.error ? (found.failure ?? found.statusCode) : 'ACCOUNT_NOT_FOUND')
  return undefined
}

/** Leads on by what the server knows of an address or number: to the password, to a code, or to the registration. */
export async function goOnWithIdentifier(check: IdentifierCheck, options: Options): Promise<void> {
  const { flow, notFoundStep = REGISTRATION, warn } = options
  const { form } = flow
  const open = (step: string) => openStep(step, { form })
  const warned = (goOn: () => unknown) => (check.isFraud && warn ? warn(goOn) : goOn())

  if (check.isPhone) {
    const sent = await sendTextMessage(check, options)
    if (sent && !hasLeft(flow)) await warned(() => (sent.isVerified ? confirmNumber(flow) : open('phone_auth_confirmation')))
  } else if (check.isEmail) {
    const { identifier = '', email = identifier } = form.state().values
    // No step needs to ask for it again.
    form.ask('email', { settings: {} })
    form.enter({ email })
    if (!check.isRegistered) warned(() => open(notFoundStep))
    else if (check.hasPassword) open('login_screen_2')
    else await requestCode(identifier, flow)
  } else alertFailure('UNEXPECTED_ERROR')
}
