import type { AnyRecord, AnyValue } from '@app/resources'
import { processColor } from 'react-native'
import { drop } from './readers'

const isColourName = /(colou?r|background|surface)$/i
/** Returns whether a value is a valid colour. An empty string is valid too: the app then uses another theme variable instead. */
const isColour = (value: unknown) => typeof value === 'string' && (!value || typeof processColor(value) === 'number')

const looksLikeNumber = /^-?\d+(\.\d+)?(px)?$/

function readVariable(path: string, value: AnyValue): AnyValue {
  if (Array.isArray(value)) return value
  if (typeof value === 'object') return value ? readThemeVariables(value, `${path}.`) : undefined
  if (isColourName.test(path) && typeof value !== 'boolean') return isColour(value) ? value : undefined
  return typeof value === 'string' && !path.endsWith('fontWeight') && looksLikeNumber.test(value)
    ? Number.parseFloat(value)
    : value
}

/** Reads the variables of a theme. "15" and "15px" become numbers, and invalid colours are left out. */
export function readThemeVariables(value: unknown, path = ''): AnyRecord {
  const variables: AnyRecord = {}
  for (const [name, given] of Object.entries(value ?? {})) {
    const read = readVariable(path + name, given)
    if (read === undefined) drop(path + name, given)
    else variables[name] = read
  }
  return variables
}
