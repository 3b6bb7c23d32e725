import type { Style } from './merge'

/** A further default would hide the fallbacks that style entries have for missing variables. */
export const defaultVariables = { smallGutter: 5, mediumGutter: 15, largeGutter: 30, extraLargeGutter: 45 }

let variables: Style = defaultVariables

/** Puts a theme's variables in force, for the whole process. */
export function setVariables(record: Style): void {
  variables = record
}

/** The record in force, for whoever keeps something made from it. */
export const currentVariables = (): Style => variables

/** The variable at a dotted path such as "text.color"; a missing path gives `undefined`. */
export const variable = (path: string): any => read(variables, path)

/** Looks a variable up in an extension's own group first. Reads the variables of each call: it is made while modules load. */
export const scopedVariables =
  (extension: string) =>
  (path: string): any =>
    variable(`${extension}.${path}`) ?? variable(path)

function read(record: unknown, path: string): unknown {
  let value = record
  for (const member of path.split('.')) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, member)) return undefined
    value = (value as Style)[member]
  }
  return value
}
