import type { EventAnswer } from '../records'

/** What the server wants to say after an event: the last message first, each a paragraph. */
export const getActionMessage = (actions: EventAnswer['actions'] = {}): string =>
  Object.values(actions ?? {})
    .flatMap(group => Object.values(group ?? {}))
    .map(item => item?.message)
    .filter(Boolean)
    .reverse()
    .join('\n\n')
