import type { AnyValue } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getCustomUserFieldByKey } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { shownDate } from 'tarvik.auth/app/fields/dates'
import { choicesOf, findChoice } from 'tarvik.auth/app/fields/offeredChoices'
import { t } from '../texts'

/** One of the client's own fields with the customer's answer. */
export interface CustomFieldRow {
  key: string
  name: string
  value: string
  /** The value as stored, such as "large" for the text "Large". Used to check the client's `requirements`. */
  identifier: unknown
}

export const agreementText = (isAgreed: boolean): string =>
  t(isAgreed ? 'booleanCustomUserFieldTrue' : 'booleanCustomUserFieldFalse')

function textOf(value: AnyValue): string {
  if (typeof value === 'boolean') return agreementText(value)
  if (value === null || value === undefined) return ''
  return typeof value === 'object' && !Array.isArray(value) ? '' : String(value)
}

function readRow({ key, name, type, metadata }: CustomUserField, user?: Partial<UserProfile>): CustomFieldRow {
  const entries = Array.isArray(user?.custom_fields) ? user.custom_fields.filter(Boolean) : []
  const stored = getCustomUserFieldByKey(entries, key)?.value
  const value = stored === undefined ? metadata?.default : stored
  if (type === 'date') return { key, name, value: shownDate(value), identifier: value }
  if (type === 'location') return { key, name, value: textOf(value?.name), identifier: value }
  const choices = type === 'select' ? choicesOf(metadata) : []
  const choice = value === undefined ? choices.find(one => one.default) : findChoice(choices, value)
  return { key, name, value: textOf(choice ? choice.title : value), identifier: value ?? choice?.value }
}

/** Returns the customer's answers to the client's own fields, in the client's order, without empty ones. */
export const getCustomFieldRows = (definitions: CustomUserField[] | undefined, user?: Partial<UserProfile>): CustomFieldRow[] =>
  (definitions ?? [])
    .filter(field => field.show_in_app === true)
    .map(field => readRow(field, user))
    .filter(({ value }) => value !== '')

/** Returns whether a field is hidden because the client may not ask for it in the customer's country. */
export const isHiddenInCountry = (key: string): boolean =>
  key === 'newsletter' && getBuildConfig().newsletterHiddenIn.includes(getCurrentCountry().toLowerCase())
