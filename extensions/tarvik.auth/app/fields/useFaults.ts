import { useState } from 'react'

/** What is wrong with a form: a remark for each field. */
export type Faults<Name extends string = string> = Partial<Record<Name, string>>

/** A remark as a field shows it: a new record each time it is found, so that the form scrolls to it again. */
export interface Mark {
  message: string
}

/** The marks on a form's fields, which go as the customer changes the fields. */
export function useFaults<Name extends string = string>() {
  const [faults, setFaults] = useState<Partial<Record<Name, Mark>>>({})
  const replace = (marks: [string, unknown][]) => Object.fromEntries(marks) as typeof faults
  return {
    faults,
    mark: (found: Faults<Name>) =>
      setFaults(replace(Object.entries<string | undefined>(found).map(([name, message]) => [name, { message }]))),
    unmark: (...names: Name[]) =>
      setFaults(current => replace(Object.entries(current).filter(([name]) => !names.includes(name as Name)))),
  }
}
