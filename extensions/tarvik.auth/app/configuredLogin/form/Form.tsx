import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef } from 'react'

const Submit = createContext<RefObject<() => void> | null>(null)

/** Called by the form's button, so that pressing Enter in a field does the same as the button. */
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

/** Connects fields with the button that sends them. */
export function Form({ children }: { children?: ReactNode }) {
  const submit = useRef<() => void>(() => undefined)
  return <Submit.Provider value={submit}>{children}</Submit.Provider>
}
