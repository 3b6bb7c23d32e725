import { showAlert } from '@app/device/alert'
import { getStore } from 'brivola.redux/app/store'
import { alertFailure } from '../../errorTexts'
import type { FormData } from '../../fields/formState'
import { authService, type IdentifierCheck } from '../../login/authService'
import { getPhoneAuthHandler } from '../../login/loginScreens'
import { openStep, type RunParams } from '../buttons/openStep'
import { requestCode } from '../code/requestCode'
import { type FlowScreen, hasLeft } from '../flowScreen'
import { selectPhoneAuthStatus } from '../screens/flowScreens'

interface Options {
  flow: FlowScreen
  /** Nobody registers with a phone number here. */
  isLoginOnly?: boolean
  /** Where an unknown e-mail address leads. */
  notFoundStep?: string
  /** What the next step gets besides the form. */
  params?: RunParams
  /** Stands before a new account that the server suspects. */
  warn?: (goOn: () => void) => void
}

async function sendTextMessage({ formattedPhoneNumber }: IdentifierCheck, form: FormData, isLoginOnly: boolean) {
  const authenticate = getPhoneAuthHandler(selectPhoneAuthStatus(getStore().getState()))
  if (typeof authenticate !== 'function') return void alertFailure('UNEXPECTED_ERROR')
  const { error, errorTitle, errorMessage, ...sent } = await authenticate(formattedPhoneNumber || form.identifier, {
    isLoginOnly,
  })
  if (error) return void showAlert(errorTitle ?? '', errorMessage ?? '')
  const code = { confirm: (text: string) => sent.authenticate?.(text), text: '' }
  return { ...form, metadata: { ...form.metadata, code } }
}

/** Asks the server who an address or number belongs to; nothing when there is no going on. */
export async function identify({ identifier = '' }: FormData, flow: FlowScreen): Promise<IdentifierCheck | undefined> {
  const found = await authService.checkIdentifier(identifier)
  if (hasLeft(flow)) return undefined
  if (!found.error) return found
  alertFailure(found.statusCode)
  return undefined
}

/** Leads on by what the server knows of an address or number: to the password, to a code, or to the registration. */
export async function goOnWithIdentifier(check: IdentifierCheck, form: FormData, options: Options): Promise<void> {
  const { flow, isLoginOnly = false, notFoundStep = 'register_screen_0', params, warn } = options
  const open = (step: string, formData: FormData) => openStep(step, { ...params, formData })
  const openNew = (step: string, formData: FormData) =>
    check.isFraud && warn ? warn(() => open(step, formData)) : open(step, formData)

  if (check.isPhone) {
    const formData = await sendTextMessage(check, form, isLoginOnly)
    if (formData && !hasLeft(flow)) openNew('phone_auth_confirmation', formData)
  } else if (check.isEmail) {
    const formData = { ...form, email: form.identifier }
    if (!check.isRegistered) openNew(notFoundStep, formData)
    else if (check.hasPassword) open('login_screen_2', formData)
    else await requestCode(form.identifier, flow)
  } else alertFailure('UNEXPECTED_ERROR')
}
