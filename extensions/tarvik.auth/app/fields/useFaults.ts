import { useState } from 'react'

/** Error messages by field. */
export type Faults<Name extends string = string> = Partial<Record<Name, string>>

/** Each check creates a new object. This makes the form scroll to the field, even if the message is the same. */
export interface FieldError {
  message: string
}

/** Keeps the errors of a form. A field's error disappears when the customer changes the field. */
export function useFaults<Name extends string = string>() {
  const [faults, setFaults] = useState<Partial<Record<Name, FieldError>>>({})
  const replace = (marks: [string, unknown][]) => Object.fromEntries(marks) as typeof faults
  return {
    faults,
    mark: (found: Faults<Name>) =>
      setFaults(replace(Object.entries<string | undefined>(found).map(([name, message]) => [name, { message }]))),
    unmark: (...names: Name[]) =>
      setFaults(current => replace(Object.entries(current).filter(([name]) => !names.includes(name as Name)))),
  }
}
