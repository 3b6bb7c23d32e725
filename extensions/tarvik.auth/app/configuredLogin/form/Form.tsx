import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef } from 'react'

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

/** Fields with the button that sends them. */
export function Form({ children }: { children?: ReactNode }) {
  const submit = useRef<() => void>(() => undefined)
  return <Submit.Provider value={submit}>{children}</Submit.Provider>
}
