import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef } from 'react'

const Submit = createContext<RefObject<() => void> | null>(null)

/** The form's button passes its action here, so that pressing Enter in a field does the same as pressing the button. */
export function useSubmitButton(press?: () => void) {
  const submit = useContext(Submit)
  useEffect(() => {
    if (submit && press) submit.current = press
  })
}
export function useSubmit() {
  const submit = useContext(Submit)
  return () => submit?.current()
}

/** Connects fields with the button that sends them, so that Enter in a field presses the button. */
export function Form({ children }: { children?: ReactNode }) {
  const submit = useRef<() => void>(() => undefined)
  return <Submit.Provider value={submit}>{children}</Submit.Provider>
}
