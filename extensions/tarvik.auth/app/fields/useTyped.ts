import type { State } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo, useSyncExternalStore } from 'react'

const nothing = {}
/** For the run of the app only: texts and photos of customers do not go to the storage. */
const kept = new Map<string, object>()
const readers = new Set<() => void>()

function keep(key: string, typed: object) {
  if (Object.keys(typed).length) kept.set(key, typed)
  else kept.delete(key)
  for (const hear of readers) hear()
}

function subscribe(hear: () => void) {
  readers.add(hear)
  return () => void readers.delete(hear)
}

/** Drafts belong to the customer who has typed them, and to visitors before they sign in. */
const ownerOf = (state: State) => `${getUser(state)?.id ?? ''} `

/** Whether the current customer has typed a text that would be lost if the app restarted. */
export function hasTypedText(state: State): boolean {
  const owner = ownerOf(state)
  const isText = (value: unknown) => typeof value === 'string' && value !== ''
  return [...kept].some(([key, typed]) => key.startsWith(owner) && Object.values(typed).some(isText))
}

/**
 * What a customer has typed into something new, and nothing else: lay it over what the form begins with. It outlives the screen,
 * until it is sent or thrown away. Nobody else sees it. Passwords and codes for signing in never belong here, and neither does what
 * changes stored data: opened again, that form would tell what was never saved.
 */
export function useTyped<Values extends object>(form: string) {
  const key = useSelector(ownerOf) + form
  const typed = useSyncExternalStore(subscribe, () => kept.get(key) ?? nothing) as Partial<Values>
  const changes = useMemo(() => {
    const current = () => (kept.get(key) ?? nothing) as Partial<Values>
    return {
      type: (entered: Partial<Values>) => keep(key, { ...current(), ...entered }),
      /** After sending: what was typed meanwhile stays. Without `sent` all of it goes. */
      forget: (sent: Partial<Values> = current()) =>
        keep(key, Object.fromEntries(Object.entries(current()).filter(([name, value]) => value !== sent[name as keyof Values]))),
    }
  }, [key])
  return { typed, ...changes }
}
