import type { AnyRecord, AnyValue } from '@app/resources'
import { processColor } from 'react-native'
import { drop } from './readers'

/** Names of variables that hold a colour. */
const ofColour = /(colou?r|background|surface)$/i
/** An empty one is allowed: another variable then takes its place. */
const isColour = (value: unknown) => typeof value === 'string' && (!value || typeof processColor(value) === 'number')

const ofNumber = /^-?\d+(\.\d+)?(px)?$/

function readVariable(path: string, value: AnyValue): AnyValue {
  if (Array.isArray(value)) return value
  if (typeof value === 'object') return value ? readThemeVariables(value, `${path}.`) : undefined
  if (ofColour.test(path) && typeof value !== 'boolean') return isColour(value) ? value : undefined
  return typeof value === 'string' && !path.endsWith('fontWeight') && ofNumber.test(value) ? Number.parseFloat(value) : value
}

/** A theme's variables as its look can use them: "15" and "15px" are numbers, and a colour that can't be read is as good as none. */
export function readThemeVariables(value: unknown, path = ''): AnyRecord {
  const variables: AnyRecord = {}
  for (const [name, given] of Object.entries(value ?? {})) {
    const read = readVariable(path + name, given)
    if (read === undefined) drop(path + name, given)
    else variables[name] = read
  }
  return variables
}
