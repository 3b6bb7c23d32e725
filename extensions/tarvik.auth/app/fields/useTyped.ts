import type { State } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo, useSyncExternalStore } from 'react'

const emptyDraft = {}
/** Only in memory: customers' texts and photos never go to the device's storage. */
const drafts = new Map<string, object>()
const listeners = new Set<() => void>()

function keep(key: string, typed: object) {
  if (Object.keys(typed).length) drafts.set(key, typed)
  else drafts.delete(key)
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Drafts belong to the customer who typed them. Visitors who are signed out have separate drafts. */
const ownerOf = (state: State) => `${getUser(state)?.id ?? ''} `

/** Returns whether the current customer has typed a text that would be lost if the app restarted. */
export function hasTypedText(state: State): boolean {
  const owner = ownerOf(state)
  const isText = (value: unknown) => typeof value === 'string' && value !== ''
  return [...drafts].some(([key, typed]) => key.startsWith(owner) && Object.values(typed).some(isText))
}

/**
 * Keeps what a customer types until it is sent or discarded, even if they leave the screen. `typed` has only the changed fields,
 * so merge it into the initial values. Not for passwords, login codes and forms that edit saved data.
 */
export function useTyped<Values extends object>(form: string) {
  const key = useSelector(ownerOf) + form
  const typed = useSyncExternalStore(subscribe, () => drafts.get(key) ?? emptyDraft) as Partial<Values>
  const changes = useMemo(() => {
    const current = () => (drafts.get(key) ?? emptyDraft) as Partial<Values>
    return {
      type: (entered: Partial<Values>) => keep(key, { ...current(), ...entered }),
      /**
       * Call this after sending. Removes what was `sent`, but keeps text typed since then. Without `sent`, removes everything.
       */
      forget: (sent: Partial<Values> = current()) =>
        keep(key, Object.fromEntries(Object.entries(current()).filter(([name, value]) => value !== sent[name as keyof Values]))),
    }
  }, [key])
  return { typed, ...changes }
}
