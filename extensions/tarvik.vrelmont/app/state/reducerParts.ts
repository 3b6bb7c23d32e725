import { REHYDRATE } from '@app/framework'
import {
  type AnyRecord,
  type AnyValue,
  keyed,
  type Meta,
  type Options,
  one,
  type PartReducer,
  restoreStored,
} from '@app/resources'
import { getAppLocaleSync } from 'brivola.i18n/app/locale/resolveLocale'
import { nameOfType } from 'brivola.redux/app/preventStateRehydration'

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null
/** Slices whose texts depend on the language. After a change of language, their stored texts aren't restored. */
const translatedSlices = ['tarvik.locations', 'tarvik.page']
const isInAnotherLanguage = (path: string[], stored: AnyRecord) =>
  translatedSlices.includes(path.join('.')) && (stored['brivola.i18n']?.selectedLocale ?? '') !== getAppLocaleSync()

/**
 * Makes a reducer restore its stored state when the app starts. Expired data is restored, too, because the server may be down.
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
    // Stored data may be damaged or come from another version. If it were a number instead of a record, every selector would
    // fail.
    const isUsable = nameOfType(stored) === 'object' && !isInAnotherLanguage(keys, action.payload)
    // The reducer adds the parts that weren't stored.
    return reducer((isUsable && restoreStored(stored)) || state, action)
  }
}

/** Makes a reducer that stores several records of a schema, one for each key that `groupOf` returns. */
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
