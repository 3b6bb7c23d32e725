import { useState } from 'react'

/** What is wrong with a form: a remark for each field. */
export type Faults<Name extends string = string> = Partial<Record<Name, string>>

/** The marks on a form's fields. They go as the customer changes the fields; `lastFaults` is for the form's scroll view. */
export function useFaults<Name extends string = string>() {
  const [lastFaults, setLastFaults] = useState<Faults<Name>>({})
  const [faults, setFaults] = useState(lastFaults)
  return {
    faults,
    lastFaults,
    mark(found: Faults<Name>) {
      setFaults(found)
      setLastFaults(found)
    },
    unmark: (...names: Name[]) =>
      setFaults(
        current =>
          Object.fromEntries(Object.entries(current).filter(([name]) => !names.includes(name as Name))) as typeof current,
      ),
  }
}
