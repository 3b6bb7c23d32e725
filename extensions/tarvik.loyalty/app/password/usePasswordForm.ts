import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { kindOf, mayHaveWorked, readFailure, requestFailure } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRepeated, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { useFaults } from 'tarvik.auth/app/fields/useFaults'
import { updateProfile } from 'tarvik.auth/app/profile/updateProfile'
import { getExplanation, withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../errorTexts'
import { t } from '../texts'
import { findPasswordFault, type PasswordFieldName, type PasswordInput, type PasswordTask } from './passwordRules'

const empty = { oldPassword: '', newPassword: '', newPasswordRepeat: '' }

/**
 * Returns whether the server has rejected the password itself. Other errors mean that the server is broken or busy, or that the
 * session has ended.
 */
function isPasswordRejected(error: unknown): boolean {
  const { reason, answer, status = 0 } = readFailure(error)
  return reason === 'refused' && Boolean(answer) && ![401, 403, 429].includes(status) && status < 500
}

/** Resolves with the error if the server has rejected a password, and with undefined if the password has changed. */
async function sendChange({ oldPassword, newPassword, newPasswordRepeat }: Required<PasswordInput>): Promise<unknown> {
  const body = { password_old: oldPassword, password_new: newPassword, password_new_rep: newPasswordRepeat }
  try {
    const answer = await apiRequest('/users/change-password/', { method: 'POST', body })
    // Some servers confirm the change with an empty response.
    if (answer.success !== true && answer.code) throw requestFailure('refused', undefined, answer)
    return undefined
  } catch (error) {
    if (isPasswordRejected(error)) return error
    throw error
  }
}

/** Changes the customer's password, or sets a first one. */
export function usePasswordForm(task: PasswordTask | undefined, onDone: () => void) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const settings = useSelector(state => getVrelSettings(state, 'auth')) ?? {}
  const [input, setInput] = useState(empty)
  const { faults, mark, unmark } = useFaults<PasswordFieldName>()
  const [wasSubmitted, setSubmitted] = useState(false)
  const { isBusy, run } = useBusy()
  const isHere = useIsHere()
  /** The passwords of a change whose response was lost. The new one may already be valid. */
  const lostChange = useRef<typeof empty>(undefined)

  function finish(message: string) {
    lostChange.current = undefined
    setInput(empty)
    if (isHere()) onDone()
    showAlert(t('passwordChange.successTitle'), message)
  }

  async function sendFrom(oldPassword: string): Promise<unknown> {
    try {
      return await sendChange({ ...input, oldPassword })
    } catch (error) {
      if (mayHaveWorked(error)) lostChange.current = input
      throw error
    }
  }

  async function change() {
    const hint = () => lostChange.current && t('passwordChange.maybeChanged')
    try {
      let rejection = await apiRepeated(() => sendFrom(input.oldPassword))
      const lost = lostChange.current
      // A lost request may have changed the password already. If the customer enters the same old password again, this also tries
      // the new one from that request.
      if (rejection && lost?.oldPassword === input.oldPassword) rejection = await sendFrom(lost.newPassword)
      if (!rejection) return finish(t('passwordChange.changeSuccess'))
      const oldPasswordWrong = t('passwordChange.oldPasswordWrong')
      // The server may also reject the new password, and explain why.
      const [title, message] = wordsFor(rejection, t('passwordChange.errorTitle'), oldPasswordWrong)
      if (!getExplanation(rejection)) mark({ oldPassword: message })
      showAlert(title, withHint(message, hint()))
    } catch (error) {
      alertFailure(error, hint())
    }
  }

  async function set() {
    try {
      await apiRepeated(() => dispatch(updateProfile({ password: input.newPassword })))
      finish(t('passwordChange.setSuccess'))
    } catch (error) {
      console.warn('The password could not be set', kindOf(error))
      showAlert(...wordsFor(error, t('passwordChange.errorTitle'), t('passwordChange.setPasswordFailed')))
    }
  }

  function save() {
    if (isBusy || !task) return
    const { oldPassword, ...typed } = input
    const fault = findPasswordFault(task === 'change' ? input : typed, settings)
    mark(fault ? { [fault.name]: fault.message } : {})
    setSubmitted(true)
    if (fault) showAlert(fault.title, fault.message)
    else run(task === 'change' ? change : set)
  }

  return {
    task,
    user,
    input,
    faults,
    type(name: PasswordFieldName, text: string) {
      setInput(current => ({ ...current, [name]: text }))
      unmark(name)
    },
    save,
    isBusy,
    /** True once the customer has pressed "Save". */
    wasSubmitted,
  }
}

export type PasswordFormState = ReturnType<typeof usePasswordForm>
