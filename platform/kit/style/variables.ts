import { setDialogLook } from '@app/device/dialog-look'
import { fontFamily, fontStyle, fontWeight, readableOn, withAlpha } from './look'
import type { Style } from './merge'

/** Only these have defaults. Style entries have fallbacks of their own for all other variables, which a default here would hide. */
export const defaultVariables = { smallGutter: 5, mediumGutter: 15, largeGutter: 30, extraLargeGutter: 45 }

/** What the kit draws with where a theme lacks the variable. */
const standIns = {
  'text.color': '#222222',
  backgroundColor: '#FFFFFF',
  paperColor: '#FFFFFF',
  featuredColor: '#222222',
  lineColor: 'rgba(0, 0, 0, 0.2)',
  shadowColor: '#000000',
  sectionHeaderBackgroundColor: 'rgba(3, 3, 3, 0.05)',
  imageOverlayColor: 'rgba(0, 0, 0, 0.4)',
  imageOverlayTextColor: '#FFFFFF',
  halfcompleteProgressBarColor: 'rgba(0, 0, 0, 0.1)',
  successColor: '#2E7D32',
  errorColor: '#C62828',
  primaryButtonBackgroundColor: '#222222',
  primaryButtonBorderColor: 'transparent',
  'primaryButtonText.color': '#FFFFFF',
  secondaryButtonBackgroundColor: 'transparent',
  secondaryButtonTextColor: '#222222',
}

let variables: Style = defaultVariables

/** Puts a theme's variables in force, for the whole process. */
export function setVariables(record: Style): void {
  variables = record
  setDialogLook(dialogLook)
}

/** The device's own dialogs know no theme: they are told colours that belong together. */
function dialogLook() {
  const isModal = variable('modalBackgroundColor') && variable('modalTextColor')
  const text = isModal ? variable('modalTextColor') : themeColour('text.color')
  return {
    text,
    ground: isModal ? variable('modalBackgroundColor') : themeColour('paperColor'),
    quiet: withAlpha(text, 0.08),
    main: themeColour('primaryButtonBackgroundColor'),
    mainText: themeColour('primaryButtonText.color'),
    fontFamily: fontFamily(variable('text.fontFamily')),
    isDark: isDarkTheme(),
  }
}

export const isDarkTheme = () => readableOn(themeColour('backgroundColor'), 'white', 'black') === 'white'

/** What is white by day would glare on a dark page: there it has the colour of cards. */
export const cardColour = () => (isDarkTheme() ? themeColour('paperColor') : '#FFFFFF')

/** The ground of what lies a little deeper than the page, such as the frame of a missing picture. */
export const shadeColour = (alpha: number) => withAlpha(isDarkTheme() ? '#FFFFFF' : '#030303', alpha)

/** The record in force, for whoever keeps something made from it. */
export const currentVariables = (): Style => variables

/** Does something as if these variables were in force. */
export function withVariables<Result>(record: Style, work: () => Result): Result {
  const inForce = variables
  variables = record
  try {
    return work()
  } finally {
    variables = inForce
  }
}

/** Gives what the theme has at a path such as "text.color". */
export type Variable = (path: string) => any

/** The variable at a dotted path such as "text.color"; a missing path gives `undefined`. */
export const variable: Variable = path => read(variables, path)

/** A colour that the kit needs in any theme. */
export const themeColour = (name: keyof typeof standIns): string => variable(name) ?? standIns[name]

/** A font record of the theme, such as "text", as a text's style. */
export function themeFont(record: string, size: number): Style {
  const { color, fontSize = size, fontFamily: family, fontWeight: weight, fontStyle: style } = variable(record) ?? {}
  return {
    color: color ?? standIns['text.color'],
    fontSize,
    fontFamily: fontFamily(family, weight, style),
    fontWeight: fontWeight(weight),
    fontStyle: fontStyle(style),
  }
}

/** Looks a variable up in an extension's own group first. Reads the variables of each call: it is made while modules load. */
export const scopedVariables =
  (extension: string): Variable =>
  path =>
    variable(`${extension}.${path}`) ?? variable(path)

function read(record: unknown, path: string): unknown {
  let value = record
  for (const member of path.split('.')) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, member)) return undefined
    value = (value as Style)[member]
  }
  return value
}
