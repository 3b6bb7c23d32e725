import { showAlert } from '@app/device/alert'
import { type Id, isLost, kindOf, path, statusOf, useResourceList } from '@app/resources'
import { getClientId } from '@app/shell'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useMemo, useState } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { alertError, getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { type AppForm, type FormData, initialData, prepareDataForSubmission } from './form'
import { findScreenError, prepareForm } from './formScreenRules'
import { type FormSubmission, fetchAppForms, fetchFormSubmissions, getAppFormById, getFormSubmissions } from './state'
import { errorMessages, errorTitles, t } from './texts'

const tables = { errorTitles, errorMessages }

interface Options {
  formId: Id
  showSuccessAlert: boolean
  onFormSubmit?: () => void
}

/** One form: what was entered, how it is sent, and what was sent before. */
export function useFormScreen({ formId, showSuccessAlert, onFormSubmit }: Options) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const isSignedIn = useSelector(isAuthenticated)
  const forms = useResourceList<AppForm>(state => state['tarvik.form-builder'].data, { load: fetchAppForms })
  const history = useResourceList<FormSubmission>(state => state['tarvik.form-builder'].formSubmissions, {
    key: formId,
    load: isSignedIn && (() => fetchFormSubmissions(formId)),
  })
  const form = useMemo(() => prepareForm(getAppFormById(forms.items, formId)), [forms.items, formId])
  const { typed, type, forget } = useTyped<FormData>(`form ${formId}`)
  const data: FormData = { ...initialData(form, user), ...typed }
  const [isSending, setSending] = useState(false)

  /** Loads the history, and tells whether it holds something that was not there at the sending. */
  function watchHistory(): () => Promise<boolean> {
    const before = getFormSubmissions(getStore().getState(), formId)
    const known = new Set(before.map(({ id }) => id))
    // Never loaded, it would take every old one for new.
    const isKnown = statusOf(before).changedAt !== null
    return async () => {
      if (!isSignedIn) return false
      await history.refresh()
      return isKnown && getFormSubmissions(getStore().getState(), formId).some(({ id }) => !known.has(id))
    }
  }

  async function submit() {
    if (!form || isSending) return
    const problem = findScreenError(data, form.form_definition!)
    if (problem) return alertError(problem, tables)
    // From here on, before the body is ready: a second press must send nothing.
    setSending(true)
    const isFiled = watchHistory()
    try {
      const body = await prepareDataForSubmission(data, form.form_definition!)
      const address = path`/customer-relationships/${getClientId()}/forms/${form.id}/`
      await apiRequest(address, { method: 'POST', body }).catch(async error => {
        // Filed all the same, though nobody has heard so: the history tells.
        if (!isLost(error) || !(await isFiled())) throw error
      })
      forget(data)
      if (isSignedIn) dispatch(fetchFormSubmissions(formId)).catch(() => undefined)
      if (showSuccessAlert) showAlert(t('formScreen.submitSuccessTitle'), t('formScreen.submitSuccessMessage'))
    } catch (error) {
      console.warn('Error occurred while sending form data -> ', kindOf(error))
      const message = getErrorMessage('UNEXPECTED_ERROR', errorMessages)
      const hint = isLost(error) && t(isSignedIn ? 'formScreen.maybeSentMessage' : 'formScreen.maybeSentUnseenMessage')
      showAlert(getErrorTitle('UNEXPECTED_ERROR', errorTitles), [message, hint].filter(Boolean).join(' '))
    }
    onFormSubmit?.()
    setSending(false)
  }
  return {
    form,
    data,
    change: (key: string, value: unknown) => type({ [key]: value }),
    isSending,
    isLoading: !form && forms.status.isBusy,
    history: isSignedIn ? history.items : [],
    submit,
  }
}
