import { ageOf, DAY_MS } from '@app/device/clock'
import type { ProfilingSettings } from 'brivola.application/app/customer/types'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { addressFields } from '../fields/profileFields'

const STORAGE_KEY = 'progressive_profiling'

interface Asking {
  askCount?: number
  /** Milliseconds */
  askedAt?: number
}
type Askings = Record<'userAttributes' | 'customUserFields', Record<string, Asking>>

export interface FieldNames {
  userAttributes?: string[]
  customUserFields?: string[]
}

const readAskings = (): Partial<Askings> => AsyncStorageUtils.getCachedItem<Partial<Askings>>(STORAGE_KEY) ?? {}

export const isProfilingEnabled = (settings: ProfilingSettings): boolean | undefined => settings.ask_after_login

/** Returns whether the client asks some or all customers for a field, in the registration or later. */
export const isEverAsked = (settings: ProfilingSettings = {}) =>
  Boolean(settings.required || settings.required_conditions?.length || isProfilingEnabled(settings))

/** Returns whether the registration asks some or all customers for a part of their address. */
export const hasAddressFields = (attributes: Record<string, ProfilingSettings | undefined> = {}): boolean =>
  addressFields.some(name => isEverAsked(attributes[name]))

/**
 * Returns how many times to ask for an optional field, and the number of days in between. Null if the field is never asked for.
 */
export function getProfilingSettings(settings: ProfilingSettings): { askAgainAfter: number; maxAskCount?: number } | null {
  const { ask_again_after: days, max_ask_count: maxAskCount } = settings
  if (!isProfilingEnabled(settings)) return null
  if (!Number.isInteger(days) || days! <= 0) return { askAgainAfter: 0, maxAskCount: 1 }
  return { askAgainAfter: days!, maxAskCount }
}

const askingsOf = (isCustomField = false) => readAskings()[isCustomField ? 'customUserFields' : 'userAttributes'] ?? {}

/** Returns whether this profile field was already asked for on this device since the last logout. */
export const wasAsked = (name: string): boolean => Object.hasOwn(askingsOf(), name)

/** Returns whether to ask for an empty optional field now. */
export function shouldEnforceProgressiveProfiling(
  name: string,
  settings: ProfilingSettings = {},
  isCustomField = false,
): boolean {
  const profiling = getProfilingSettings(settings)
  if (!profiling) return false
  const askings = askingsOf(isCustomField)
  const { askCount = 0, askedAt } = Object.hasOwn(askings, name) ? askings[name]! : {}
  if (profiling.maxAskCount && askCount >= profiling.maxAskCount) return false
  return !askedAt || !(ageOf(askedAt) < profiling.askAgainAfter * DAY_MS)
}

const countAsking = (askings: Record<string, Asking> = {}, names: string[]): Record<string, Asking> => ({
  ...askings,
  ...Object.fromEntries(names.map(name => [name, { askCount: (askings[name]?.askCount || 0) + 1, askedAt: Date.now() }])),
})

/** Stores that the customer was just asked for these fields. */
export function setProgressiveProfilingMetadata({ userAttributes = [], customUserFields = [] }: FieldNames): Promise<boolean> {
  const askings = readAskings()
  return AsyncStorageUtils.setItem(STORAGE_KEY, {
    userAttributes: countAsking(askings.userAttributes, userAttributes),
    customUserFields: countAsking(askings.customUserFields, customUserFields),
  })
}
