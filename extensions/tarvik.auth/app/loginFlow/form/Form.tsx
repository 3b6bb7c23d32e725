import { getUser } from 'brivola.application/app/customer/selectors'
import { useSeenAgain } from 'brivola.navigation/app/decorators/focus'
import { readSecret } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef, useState } from 'react'
import { type FormData, FormProvider, useForm, useFormDispatch } from '../../fields/formState'
import { getCustomUserFields } from '../../state/selectors'
import { useFlowScreen } from '../flowScreen'
import { normalizeUserProfileData } from './profileForm'

/** What was typed in each step. The steps of one registration share the record that describes their fields: it is the key. */
const typedValues = new WeakMap<object, Record<string, FormData>>()

/** Keeps what the customer types, for the time after a step back. */
function KeepTyped() {
  const form = useForm()
  const dispatch = useFormDispatch()
  // A later step may have learned what is wrong here: it has said so in the record that all of them share.
  useSeenAgain(() => dispatch?.({ type: 'SET_METADATA', name: 'identifier' }))
  const { configurationKey } = useFlowScreen()
  useEffect(() => {
    if (!form.metadata) return
    typedValues.set(form.metadata, { ...typedValues.get(form.metadata), [configurationKey]: form })
  }, [form, configurationKey])
  return null
}

/** What comes from the step before is newer than what was typed here earlier. A password is for the one who it was typed for. */
function withTyped(handed: FormData | undefined, step: string): FormData | undefined {
  const typed = handed?.metadata && typedValues.get(handed.metadata)?.[step]
  if (!typed) return handed
  const isSamePerson = typed.identifier === handed.identifier
  const lost = Object.entries(typed).filter(([name]) => !(name in handed) && (name !== 'password' || isSamePerson))
  return { ...handed, ...Object.fromEntries(lost) }
}

function editedProfile(): FormData {
  const state = getStore().getState()
  const user = getUser(state)
  return { metadata: {}, ...(user && normalizeUserProfileData(user, getCustomUserFields(state))) }
}

const Submit = createContext<RefObject<() => void> | null>(null)

/** The form's button hands over what a press does; Enter in a field does the same. */
export function useSubmitButton(press: () => void) {
  const submit = useContext(Submit)
  useEffect(() => {
    if (submit) submit.current = press
  })
}
export function useSubmit() {
  const submit = useContext(Submit)
  return () => submit?.current()
}

/** Holds what is entered in a step, with what was entered in those before it. */
export function Form({ isEditMode = false, children }: { isEditMode?: boolean; children?: ReactNode }) {
  const { configurationKey, params } = useFlowScreen()
  const [initial] = useState(() => (isEditMode ? editedProfile() : withTyped(readSecret(params.formData), configurationKey)))
  const submit = useRef<() => void>(() => undefined)
  return (
    <FormProvider formData={initial}>
      <Submit.Provider value={submit}>{children}</Submit.Provider>
      <KeepTyped />
    </FormProvider>
  )
}
