import type { FieldSettings } from '@app/settings/server'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import type { FieldName } from '../../fields/profileFields'
import type { Mark } from '../../fields/useFaults'
import type { PhoneSignIn } from '../../login/loginChoice'

type TextField = Exclude<FieldName, 'gender' | 'country'> | 'identifier'

/** By field, as the server takes them: a date is "YYYY-MM-DD", a choice its value. Of countries and places the name is here, too. */
export type FormValues = { [name in TextField]?: string } & {
  gender?: string | number
  country?: Country
  /** The terms are accepted. */
  tos?: boolean
  [ownField: `custom_fields.${string}`]: unknown
}

/** The code from a text message. */
interface SmsCode {
  text: string
  isComplete: boolean
  confirm?: (text: string) => Promise<PhoneSignIn>
}

/** How a client wants a field to be filled. */
export type LoginFlowFieldSettings = FieldSettings & Partial<Pick<CustomUserField, 'key' | 'name' | 'type' | 'metadata'>>

interface FormField {
  /** What the client asks of it. An input without them only guides the customer, and is not sent. */
  settings?: LoginFlowFieldSettings
  /** The step in which it stands. */
  step?: string
}

export interface FormState {
  /** Also of steps that the customer has left: he may come again. */
  values: FormValues
  /** What the form began with. */
  initial: FormValues
  /** Those that stand in the open steps: only these are checked and sent. */
  fields: Record<string, FormField | undefined>
  faults: Record<string, Mark>
  code: SmsCode
  /** He has agreed to the terms at a button on the way. */
  hasAgreed: boolean
}

/** What is entered in the steps of a login or registration, which all share one form, or in a profile. */
export type FlowForm = ReturnType<typeof createForm>

export const readValue = (values: FormValues, name: string): unknown => (values as Record<string, unknown>)[name]

/** What stands in the open steps. */
export const answersOf = ({ fields, values }: FormState): FormValues =>
  Object.fromEntries(
    Object.entries(fields)
      .filter(([, field]) => field)
      .map(([name]) => [name, readValue(values, name)]),
  )

/** What a request takes of it: not the terms, which have one of their own. */
export function sentBy(form: FormState): Record<string, unknown> {
  const { tos, ...answers } = answersOf(form)
  return Object.fromEntries(Object.entries(answers).filter(([name]) => form.fields[name]?.settings))
}

/** True if the customer has accepted the terms, at a button on the way or in a step. */
export const hasAgreedIn = (form: FormState): boolean => form.hasAgreed || answersOf(form).tos === true

export function createForm(initial: FormValues = {}) {
  const noCode: SmsCode = { text: '', isComplete: false }
  let state: FormState = { values: initial, initial, fields: {}, faults: {}, code: noCode, hasAgreed: false }
  const listeners = new Set<() => void>()

  function change(part: Partial<FormState>) {
    state = { ...state, ...part }
    for (const tell of [...listeners]) tell()
  }
  return {
    state: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    enter(entered: FormValues) {
      const faults = Object.entries(state.faults).filter(([name]) => !(name in entered))
      change({ values: { ...state.values, ...entered }, faults: Object.fromEntries(faults) })
    },
    /** A field shows, and begins with a value unless it has one. The result takes it away again. */
    ask(name: string, field: FormField, value?: unknown) {
      const before = state.fields[name]
      const first = value !== undefined && readValue(state.values, name) === undefined && { [name]: value }
      change({
        fields: { ...state.fields, [name]: field },
        ...(first && { values: { ...state.values, ...first }, initial: { ...state.initial, ...first } }),
      })
      return () => {
        // The same field may stand in an earlier step.
        if (state.fields[name] === field) change({ fields: { ...state.fields, [name]: before } })
      }
    },
    forget(...names: (keyof FormValues)[]) {
      const without = <Entries extends object>(entries: Entries) =>
        Object.fromEntries(Object.entries(entries).filter(([name]) => !names.includes(name as keyof FormValues)))
      change({ values: without(state.values), fields: without(state.fields) })
    },
    /** The profile has come anew; what the customer has changed stays. */
    renew(saved: FormValues) {
      const isUntouched = ([name]: [string, unknown]) => readValue(state.values, name) === readValue(state.initial, name)
      const untouched = Object.fromEntries(Object.entries(saved).filter(isUntouched))
      change({ values: { ...state.values, ...untouched }, initial: { ...state.initial, ...saved } })
    },
    /** A field stays marked until it is changed. The server names the client's own ones by their keys. */
    mark(remarks: { [name in keyof FormValues]?: string }) {
      const nameOf = (key: string) => [`custom_fields.${key}`].find(name => state.fields[name]) ?? key
      const marks = Object.entries(remarks).map(([key, message]) => [nameOf(key), { message }])
      change({ faults: { ...state.faults, ...Object.fromEntries(marks) } })
    },
    setCode: (code: Partial<SmsCode>) => change({ code: { ...state.code, ...code } }),
    agree: () => change({ hasAgreed: true }),
  }
}
