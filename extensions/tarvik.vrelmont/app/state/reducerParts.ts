import { REHYDRATE } from '@app/framework'
import { type AnyRecord, type AnyValue, keyed, type Meta, type Options, one, type PartReducer, settled } from '@app/resources'
import { getAppLocaleSync } from 'brivola.i18n/app/locale/resolveLocale'
import { nameOfType } from 'brivola.redux/app/preventStateRehydration'

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null
/** Stored in the language they were loaded in, and not asked for at each start. */
const spoken = ['tarvik.locations', 'tarvik.page']
const isInAnotherLanguage = (path: string[], stored: AnyRecord) =>
  spoken.includes(path.join('.')) && (stored['brivola.i18n']?.selectedLocale ?? '') !== getAppLocaleSync()

/**
 * A slice, or the part of one at `path`, that takes back what the last run stored of it. What that run could not load anew stays
 * as it was: the server may be out of order for longer than one start.
 */
export function forceStateRehydration<State>(path: string | string[], reducer: PartReducer<State>): PartReducer<State> {
  const keys = [path].flat()
  return (state, action) => {
    if (action.type !== REHYDRATE) return reducer(state, action)
    if (nameOfType(state) !== 'object') {
      throw new Error(
        `Enabling rehydration of invalid state. State must be object, got ${nameOfType(state)} for ${keys.join('.')}`,
      )
    }
    const stored = keys.reduce<AnyValue>(
      (value, key) => (isObject(value) && Object.hasOwn(value, key) ? (value as AnyRecord)[key] : undefined),
      action.payload,
    )
    // What is stored may be damaged, or come from another version: a number in place of a record would break every reader.
    const isUsable = nameOfType(stored) === 'object' && !isInAnotherLanguage(keys, action.payload)
    // The reducer fills in the parts that were left out.
    return reducer((isUsable && settled(stored)) || state, action)
  }
}

/** One record of a schema for each group; `groupOf` names the group that a request belongs to. */
export const oneGroupedBy = (
  groupOf: (action: { meta: Meta }) => string | undefined,
  schema: string,
  options: Options = { expirationTime: 900 },
  tag = '',
) =>
  keyed(
    action => (action.meta.schema === schema && action.meta.tag === tag ? (groupOf(action) ?? '') : ''),
    () => one(schema, tag, options),
  )
