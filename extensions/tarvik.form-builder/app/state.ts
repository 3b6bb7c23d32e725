import { afterInteractions } from '@app/device/after-interactions'
import {
  answer,
  collection,
  entry,
  find,
  type Id,
  keyed,
  readAnswer,
  readList,
  registerResource,
  reloadOnChange,
  type State,
  storage,
} from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { getStore } from 'brivola.redux/app/store'
import { combineReducers } from 'redux'
import type { AppForm, FormAnswers } from './form'
import { ext } from './names'

export const FORM_DATA_SCHEMA = ext('Form.GET_FORMS')
export const FORM_SUBMISSIONS_SCHEMA = ext('formSubmissions')

export interface FormSubmission {
  id: Id
  created: string
  data: FormAnswers
}

/** In seconds. If the form is a tab, this is when customers who return to it see the client's changes. */
const expirationTime = 15 * 60

const submissionsOf = keyed(
  ({ meta }) => (meta.schema === FORM_SUBMISSIONS_SCHEMA ? String(meta.params.formId ?? '') : ''),
  () => collection(FORM_SUBMISSIONS_SCHEMA, '', { expirationTime, isPersonal: true }),
)

export const reducer = combineReducers({
  data: answer(FORM_DATA_SCHEMA, { expirationTime }),
  forms: storage(FORM_SUBMISSIONS_SCHEMA),
  formSubmissions: submissionsOf,
})

const slice = (state: State): ReturnType<typeof reducer> => state['tarvik.form-builder']

export const fetchAppForms = () => find(FORM_DATA_SCHEMA)
export const fetchFormSubmissions = (formId: Id) =>
  find(FORM_SUBMISSIONS_SCHEMA, '', { formId, query: { type: FORM_SUBMISSIONS_SCHEMA } })

/** Returns undefined until forms are loaded. */
export function getAppForms(state: State): AppForm[] | undefined {
  const forms = readAnswer(slice(state).data) as unknown
  return Array.isArray(forms) && forms.length ? forms : undefined
}
/** Compares ids as strings, because a shortcut may contain "7" for the form with the id 7. */
export const getAppFormById = (forms: AppForm[] | undefined, id: Id): AppForm | undefined =>
  forms?.find(form => String(form?.id) === String(id))
export const getFormSubmissions = (state: State, formId: Id): FormSubmission[] =>
  readList<FormSubmission>(entry(slice(state).formSubmissions, formId), state)

/** Loads the forms once at startup, also for visitors who aren't signed in. */
export function appDidMount(): void {
  const root = `${API_ENDPOINT}/clients/${getClientId()}/forms/`
  registerResource({ schema: FORM_DATA_SCHEMA, request: { endpoint: root, resourceType: 'JSON', isList: true } })
  registerResource({ schema: FORM_SUBMISSIONS_SCHEMA, request: { endpoint: `${root}{formId}/submissions/{?query*}` } })
  reloadOnChange('language', FORM_DATA_SCHEMA)
  // If the forms can't be loaded now, the form's screen tries again.
  afterInteractions(() => {
    Promise.resolve(getStore().dispatch(fetchAppForms())).catch(() => undefined)
  })
}
