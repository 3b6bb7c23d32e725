import { useDispatch } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { loyaltyApi } from 'tarvik.vrelmont/app/loyaltyApi'
import { useBusy } from 'tarvik.vrelmont/app/requests/oneAtATime'
import { setProgressiveProfilingMetadata } from '../profile/progressiveProfiling'
import { updateMissingAuthData } from '../profile/updateMissingAuthData'
import { login, loginWithConfig, register } from '../requests/login'
import { fetchAcceptTos, fetchUserProfile } from '../state/requests'
import { getRequestBody } from './requestBody'
import type { RegistrationParams } from './task'
import type { RegistrationTask, RegistrationValues } from './types'

interface SubmissionOptions {
  task: RegistrationTask
  params: RegistrationParams
  getValues: () => RegistrationValues
  onRefused: (error: any, leadsToFirstStep: boolean) => void
}

const codeOf = (error: any): string | undefined => error?.payload?.response?.code ?? error?.payload?.response?.data?.code
const aboutTheFirstStep = ['USER_ALREADY_EXISTS', 'INVALID_EMAIL', 'INVALID_PASSWORD']

/** Nobody waits for it, and a code that is refused does not undo the registration. */
function redeemInviteCode({ friendInviteCode: { checked, value } }: RegistrationValues) {
  if (!checked || !value.trim()) return
  loyaltyApi.redeemInviteCode(value).catch((error: any) => console.warn('The invite code could not be redeemed', error?.name))
}

/** Sends what was entered, once at a time. */
export function useSubmission({ task, params, getValues, onRefused }: SubmissionOptions) {
  const dispatch = useDispatch()
  const { isBusy, run } = useBusy()
  /** When only the loads after a registration fail, the account for this address is there: trying again must sign in. */
  const madeAccount = useRef('')

  async function signUp(values: RegistrationValues) {
    const body = getRequestBody(values, task.user)
    if (params.customLoginConfig) {
      await dispatch(loginWithConfig({ ...body, ...params.customLoginConfig }, {}, true))
    } else if (madeAccount.current && madeAccount.current === values.email) {
      await dispatch(login(values.email, values.password))
    } else {
      await dispatch(register(body))
    }
    params.onRegisterSuccess?.()
    return 'leaving'
  }

  async function complete(values: RegistrationValues) {
    const body = getRequestBody(values, task.user)
    const save = Object.keys(body).length
      ? dispatch(updateMissingAuthData(body))
      : setProgressiveProfilingMetadata(task.missing).finally(() => dispatch(fetchUserProfile()))
    await Promise.all([task.needsTos && dispatch(fetchAcceptTos()), save])
    if (task.needsTos) await dispatch(fetchUserProfile())
    params.onVerificationSuccess?.()
  }

  async function send() {
    const values = getValues()
    try {
      const end = await (task.signupMode ? signUp : complete)(values)
      redeemInviteCode(values)
      return end
    } catch (error: any) {
      const code = codeOf(error) ?? ''
      console.log('The registration was refused', error?.status ?? '', code)
      if (task.signupMode && error?.meta?.operation !== 'create') madeAccount.current = values.email
      const isAboutEmail = Boolean(error?.payload?.response?.data?.email)
      onRefused(error, task.signupMode ? aboutTheFirstStep.includes(code) : isAboutEmail)
    }
  }
  return { isLoading: isBusy, submit: () => run(send) }
}
