import { createContext, useContext, useEffect, useSyncExternalStore } from 'react'
import { useFlowScreen, useIsLocked } from '../step'
import { type FormState, type FormValues, type LoginFlowFieldSettings, readValue } from './flowForm'

/** Reads a part of the screen's form, and renders the component again when that part changes. */
export function useFormState<Part>(read: (state: FormState) => Part): Part {
  const { form } = useFlowScreen()
  return useSyncExternalStore(form.subscribe, () => read(form.state()))
}

/** The client's settings for the field around an input. */
export const FieldSettingsContext = createContext<LoginFlowFieldSettings | undefined>(undefined)

/** Connects an input with its field in the form. */
export function useField<Value>(name: string, initial?: Value) {
  const { form, configurationKey: step } = useFlowScreen()
  const settings = useContext(FieldSettingsContext)
  const entered = useFormState(({ values }) => readValue(values, name) as Value | undefined)
  const isLocked = useIsLocked()
  useEffect(() => (name ? form.addField(name, { settings, step }, initial) : undefined), [form, name, settings, step, initial])
  return {
    value: entered ?? initial,
    isLocked,
    enter(value: Value) {
      if (name) form.enter({ [name]: value } as FormValues)
    },
  }
}

/** Returns a field's error, until the customer changes the field. */
export const useFault = (name = '') => useFormState(({ faults }) => faults[name])
