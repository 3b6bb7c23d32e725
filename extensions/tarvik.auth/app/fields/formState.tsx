import { createContext, type ReactNode, useContext, useReducer } from 'react'

/** What was entered, by the name of the field. */
export type FormData = Record<string, any>
export interface FormAction {
  type: 'UPDATE' | 'UPDATE_CUSTOM_FIELD' | 'SET_METADATA' | 'SET_INTERNAL_STATUS'
  name?: string
  value?: any
}

/** Here a form tells its fields whether it is being sent. */
export const INTERNAL_FORM_STATUS_KEY = '_internal_form_status'

const Data = createContext<FormData>({})
const Dispatch = createContext<((action: FormAction) => void) | null>(null)

function withCustomField(fields: { key: string; value: unknown }[] = [], key: string, value: unknown) {
  const isThere = fields.some(field => field.key === key)
  return isThere ? fields.map(field => (field.key === key ? { ...field, value } : field)) : [...fields, { key, value }]
}

function reduce(data: FormData, { type, name = '', value }: FormAction): FormData {
  switch (type) {
    case 'UPDATE':
      return { ...data, [name]: value }
    case 'UPDATE_CUSTOM_FIELD':
      return { ...data, custom_fields: withCustomField(data.custom_fields, name, value) }
    case 'SET_METADATA': {
      // Changed in place: the screens of one registration hand their record on and share what they know of its fields.
      const metadata = data.metadata ?? {}
      metadata[name] = { ...metadata[name], ...value }
      return { ...data, metadata }
    }
    case 'SET_INTERNAL_STATUS':
      return { ...data, [INTERNAL_FORM_STATUS_KEY]: value }
    default:
      throw new Error(`Unknown action: ${type}`)
  }
}

const emptyForm = (): FormData => ({ metadata: {}, [INTERNAL_FORM_STATUS_KEY]: { processing: false } })

/** Holds what is entered in the fields below. Its first values are read once. */
export function FormProvider({ formData, children }: { formData?: FormData; children: ReactNode }) {
  const [data, dispatch] = useReducer(reduce, formData, given => given ?? emptyForm())
  return (
    <Dispatch.Provider value={dispatch}>
      <Data.Provider value={data}>{children}</Data.Provider>
    </Dispatch.Provider>
  )
}

/** Nothing outside a form: the component then keeps to its own properties. */
export const useFormDispatch = () => useContext(Dispatch)

/** The whole record, or with a name the value of that field. */
export function useForm(): FormData
export function useForm<Value>(name: string, options?: { defaultValue?: Value }): { value: Value; processing: boolean }
export function useForm(name = '', { defaultValue = '' }: { defaultValue?: unknown } = {}) {
  const data = useContext(Data)
  if (!name) return data
  return { value: data[name] ?? defaultValue, processing: data[INTERNAL_FORM_STATUS_KEY]?.processing ?? false }
}
