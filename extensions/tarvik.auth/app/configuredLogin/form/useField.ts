import { createContext, useContext, useEffect, useSyncExternalStore } from 'react'
import { useFlowScreen, useIsResting } from '../step'
import { type FormState, type FormValues, type LoginFlowFieldSettings, readValue } from './flowForm'

/** Part of the form that this screen belongs to: the component is drawn anew when it changes. */
export function useFormState<Part>(read: (state: FormState) => Part): Part {
  const { form } = useFlowScreen()
  return useSyncExternalStore(form.subscribe, () => read(form.state()))
}

/** What the client asks of the field whose input is inside. */
export const FieldSettingsContext = createContext<LoginFlowFieldSettings | undefined>(undefined)

/** One field of the form, for its input. */
export function useField<Value>(name: string, initial?: Value) {
  const { form, configurationKey: step } = useFlowScreen()
  const settings = useContext(FieldSettingsContext)
  const entered = useFormState(({ values }) => readValue(values, name) as Value | undefined)
  const isResting = useIsResting()
  useEffect(() => (name ? form.ask(name, { settings, step }, initial) : undefined), [form, name, settings, step, initial])
  return {
    value: entered ?? initial,
    isResting,
    enter: (value: Value) => name !== '' && form.enter({ [name]: value } as FormValues),
  }
}

/** What is wrong with a field; nothing any more once the customer has changed it. */
export const useFault = (name = '') => useFormState(({ faults }) => faults[name])
