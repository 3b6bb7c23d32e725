import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { type Id, isLost, kindOf, mayHaveWorked, path, readFailure, useResourceList, watchList } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getUser, isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { alertIfSessionOver } from 'tarvik.auth/app/session/sessionCheck'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { messagesByField } from 'tarvik.vrelmont/app/errors/fieldErrors'
import { type AppForm, currentData, type FormAnswers, prepareDataForSubmission, prepareForm } from './form'
import { type FormSubmission, fetchAppForms, fetchFormSubmissions, getAppFormById, getFormSubmissions } from './state'
import { errorMessages, errorTitles, t } from './texts'
import { useFormCheck } from './useFormCheck'

const tables = { errorTitles, errorMessages }

interface Options {
  formId: Id
  showSuccessAlert: boolean
  onFormSubmit?: () => void
}

/** A sent form whose response was lost, and a function that loads all submissions created since. */
interface LostRequest {
  findNew: () => Promise<FormSubmission[]>
  sent: Partial<FormAnswers>
}

/** Returns a form's values, a function that sends them, and earlier submissions. */
export function useFormScreen({ formId, showSuccessAlert, onFormSubmit }: Options) {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const isSignedIn = useSelector(isAuthenticated)
  const forms = useResourceList<AppForm>(state => state['tarvik.form-builder'].data, {
    load: fetchAppForms,
    // The client may have added or changed the form since the app started.
    reloadsOnVisit: true,
  })
  const history = useResourceList<FormSubmission>(state => state['tarvik.form-builder'].formSubmissions, {
    key: formId,
    load: isSignedIn && (() => fetchFormSubmissions(formId)),
    // The customer may have sent the form from another device.
    reloadsOnVisit: true,
  })
  const form = useMemo(() => prepareForm(getAppFormById(forms.items, formId)), [forms.items, formId])
  const keptAs = `form ${formId}`
  const { typed, type, forget } = useTyped<FormAnswers>(keptAs)
  const data = currentData(form, user, typed)
  const lost = useTyped<LostRequest>(`lost form ${formId}`)
  const { isBusy: isSending, run } = useBusy(`sending ${keptAs}`)
  const { faults, check, mark, unmark } = useFormCheck()

  /**
   * Sends the form. If the response is lost, looks for the form among the customer's submissions, so that it isn't sent twice.
   */
  async function sendOnce(body: object) {
    const { findNew, sent } = lost.typed
    if (sent === typed && (await findNew?.())?.length) return
    const watch = dispatch(
      watchList(
        state => getFormSubmissions(state, formId),
        () => fetchFormSubmissions(formId),
      ),
    )
    try {
      await apiRequest(path`/customer-relationships/${getClientId()}/forms/${formId}/`, { method: 'POST', body })
    } catch (error) {
      if (!isLost(error) || !isSignedIn) throw error
      lost.type({ findNew: watch, sent: typed })
      if (!(await watch()).length) throw error
    }
  }

  function alertFailure(error: unknown) {
    const canCheck = isSignedIn && !form?.form_definition?.hide_form_submission_history
    const { status, data } = readFailure(error)
    if (status === 400) mark(messagesByField(data))
    const hint = mayHaveWorked(error) && t(canCheck ? 'formScreen.maybeSentMessage' : 'formScreen.maybeSentUnseenMessage')
    alertError(error, tables, hint)
  }

  function submit() {
    if (!form || !check(data, form.form_definition!)) return
    run(async () => {
      try {
        await sendOnce(await prepareDataForSubmission(data, form.form_definition!))
        lost.forget()
        forget(typed)
        if (isSignedIn) dispatch(fetchFormSubmissions(formId)).catch(() => undefined)
        if (showSuccessAlert) showAlert(t('formScreen.submitSuccessTitle'), t('formScreen.submitSuccessMessage'))
      } catch (error) {
        console.warn('Error occurred while sending form data -> ', kindOf(error))
        if (!(await alertIfSessionOver(error, dispatch))) alertFailure(error)
      }
      onFormSubmit?.()
    })
  }
  return {
    form,
    data,
    keptAs,
    faults,
    change(key: string, value: unknown) {
      type({ [key]: value })
      unmark(key)
    },
    isSending,
    isLoading: !form && forms.status.isBusy,
    hasFailed: !form && forms.status.isError,
    tryAgain: forms.refresh,
    history: isSignedIn ? history : undefined,
    submit,
  }
}
