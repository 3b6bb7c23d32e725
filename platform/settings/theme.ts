import type { AnyRecord, AnyValue } from '@app/resources'
import { processColor } from 'react-native'
import { drop, type Reader } from './readers'

/** Names of variables that hold a colour. */
const ofColour = /(colou?r|background|surface)$/i
/** An empty one is allowed: another variable then takes its place. */
const isColour = (value: unknown) => typeof value === 'string' && (!value || typeof processColor(value) === 'number')

const ofNumber = /^-?\d+(\.\d+)?(px)?$/

function readVariable(name: string, value: AnyValue): AnyValue {
  if (typeof value === 'object') return value ? readThemeVariables(value) : undefined
  if (ofColour.test(name) && typeof value !== 'boolean') return isColour(value) ? value : undefined
  return typeof value === 'string' && name !== 'fontWeight' && ofNumber.test(value) ? Number.parseFloat(value) : value
}

/** A theme's variables as its look can use them: "15" and "15px" are numbers, and a colour that can't be read is as good as none. */
export const readThemeVariables: Reader<AnyRecord> = value => {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined
  const variables: AnyRecord = {}
  for (const [name, given] of Object.entries(value)) {
    const read = readVariable(name, given)
    if (read === undefined) drop(name, given)
    else variables[name] = read
  }
  return variables
}
