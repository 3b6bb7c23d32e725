import type { FieldSettings } from '@app/settings/server'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import type { FieldName } from '../../fields/profileFields'
import type { FieldError } from '../../fields/useFaults'
import type { PhoneSignIn } from '../../login/phoneSignIn'

type TextField = Exclude<FieldName, 'gender' | 'country'> | 'identifier'

/** Answers by field, in the server's format ("YYYY-MM-DD" for a date). Countries and places also include their name. */
export type FormValues = { [name in TextField]?: string } & {
  gender?: string | number
  country?: Country
  /** True if the terms are accepted. */
  tos?: boolean
  [ownField: `custom_fields.${string}`]: unknown
}

interface SmsCode {
  text: string
  isComplete: boolean
  confirm?: (text: string) => Promise<PhoneSignIn>
  /** The phone number for which the customer has accepted the terms. This consent doesn't count for other numbers. */
  agreedNumber?: string
}

/** The client's settings for a field. */
export type LoginFlowFieldSettings = FieldSettings & Partial<Pick<CustomUserField, 'key' | 'name' | 'type' | 'metadata'>>

interface FormField {
  /** Fields without settings aren't sent to the server. */
  settings?: LoginFlowFieldSettings
  /** The key of the step that shows the field. Undefined if no step does. */
  step?: string
}

export interface FormState {
  /** Includes answers from steps that the customer has closed, because they may open these steps again. */
  values: FormValues
  initial: FormValues
  /** The fields of the current step and all earlier ones. Only these are checked and sent. */
  fields: Record<string, FormField | undefined>
  faults: Record<string, FieldError>
  code: SmsCode
  /** True if the customer has accepted the terms in the dialog that some buttons show first. */
  hasAgreed: boolean
}

/** The steps of a login or registration share one form. The profile has its own. */
export type FlowForm = ReturnType<typeof createForm>

export const readValue = (values: FormValues, name: string): unknown => (values as Record<string, unknown>)[name]

/** Returns the answers from the current step and all earlier ones. */
export const answersOf = ({ fields, values }: FormState): FormValues =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([, field]) => field)
      .map(([name]) => [name, readValue(values, name)]),
  )

/** Returns the answers for a request. The terms are left out, because they have a request of their own. */
export function answersToSend(form: FormState): Record<string, unknown> {
  const { tos, ...answers } = answersOf(form)
  return Object.fromEntries(Object.entries(answers).filter(([name]) => form.fields[name]?.settings))
}

/** Returns whether the customer has accepted the terms, either in a button's dialog or in a step of the form. */
export const hasAgreedIn = (form: FormState): boolean => form.hasAgreed || answersOf(form).tos === true

export function createForm(initial: FormValues = {}) {
  const noCode: SmsCode = { text: '', isComplete: false }
  let state: FormState = { values: initial, initial, fields: {}, faults: {}, code: noCode, hasAgreed: false }
  const listeners = new Set<() => void>()

  function change(part: Partial<FormState>) {
    state = { ...state, ...part }
    for (const notify of [...listeners]) notify()
  }
  return {
    state: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    enter(entered: FormValues) {
      const faults = Object.entries(state.faults).filter(([name]) => !(name in entered))
      // The login takes the email address from the identifier, unless the customer has changed it in a later step.
      const isCorrected = 'identifier' in entered && entered.identifier !== state.values.identifier
      const values = { ...state.values, ...(isCorrected && { email: undefined }), ...entered }
      change({ values, faults: Object.fromEntries(faults) })
    },
    /** Adds a field. `value` is its default value. Returns a function that removes the field, but keeps the customer's answer. */
    addField(name: string, field: FormField, value?: unknown) {
      const earlier = state.fields[name]
      const first = value !== undefined && readValue(state.values, name) === undefined && { [name]: value }
      change({
        fields: { ...state.fields, [name]: field },
        ...(first && { values: { ...state.values, ...first }, initial: { ...state.initial, ...first } }),
      })
      return () => {
        // If an earlier step has the same field, restores its settings from there.
        if (state.fields[name] === field) change({ fields: { ...state.fields, [name]: earlier } })
      }
    },
    forget(...names: (keyof FormValues)[]) {
      const without = <Entries extends object>(entries: Entries) =>
        Object.fromEntries(Object.entries(entries).filter(([name]) => !names.includes(name as keyof FormValues)))
      change({ values: without(state.values), fields: without(state.fields) })
    },
    /** Fills in the values of a newly loaded profile, but keeps those that the customer has changed. */
    renew(saved: FormValues) {
      const isUntouched = ([name]: [string, unknown]) => readValue(state.values, name) === readValue(state.initial, name)
      const untouched = Object.fromEntries(Object.entries(saved).filter(isUntouched))
      change({ values: { ...state.values, ...untouched }, initial: { ...state.initial, ...saved } })
    },
    /** Shows each error until the customer changes the field. */
    mark(messages: { [name in keyof FormValues]?: string }) {
      // The server leaves out the prefix "custom_fields.".
      const nameOf = (key: string) => [`custom_fields.${key}`].find(name => state.fields[name]) ?? key
      const marks = Object.entries(messages).map(([key, message]) => [nameOf(key), { message }])
      change({ faults: { ...state.faults, ...Object.fromEntries(marks) } })
    },
    setCode: (code: Partial<SmsCode>) => change({ code: { ...state.code, ...code } }),
    agree: () => change({ hasAgreed: true }),
  }
}
