import { setDialogLook } from '@app/device/dialog-look'
import { fontFamily, fontStyle, fontWeight, readableOn, withAlpha } from './look'
import type { Style } from './merge'

/** Default values of theme variables. Don't add more: they would override the fallbacks in style entries. */
export const defaultVariables = { smallGutter: 5, mediumGutter: 15, largeGutter: 30, extraLargeGutter: 45 }

/** Colours that the kit uses if the theme doesn't define them. */
const fallbackColours = {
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

const USUAL_TEXT_SIZE = 15

export function setVariables(record: Style): void {
  variables = record
  setDialogLook(dialogLook)
}

/** Returns the theme's colours and font for the dialogs of `@app/device`, which doesn't know the theme. */
function dialogLook() {
  const isModal = variable('modalBackgroundColor') && variable('modalTextColor')
  const text = isModal ? variable('modalTextColor') : themeColour('text.color')
  return {
    text,
    background: isModal ? variable('modalBackgroundColor') : themeColour('paperColor'),
    secondaryButton: withAlpha(text, 0.08),
    mainButton: themeColour('primaryButtonBackgroundColor'),
    mainButtonText: themeColour('primaryButtonText.color'),
    fontFamily: fontFamily(variable('text.fontFamily')),
    textScale: Math.max(1, (variable('text.fontSize') ?? USUAL_TEXT_SIZE) / USUAL_TEXT_SIZE),
    isDark: isDarkTheme(),
  }
}

export const isDarkTheme = () => readableOn(themeColour('backgroundColor'), 'white', 'black') === 'white'

/** Cards are white in light themes. In dark themes, white would be too bright, so they use `paperColor`. */
export const cardColour = () => (isDarkTheme() ? themeColour('paperColor') : '#FFFFFF')

/** Returns a translucent colour that makes the page's background slightly darker, or lighter in dark themes. */
export const shadeColour = (alpha: number) => withAlpha(isDarkTheme() ? '#FFFFFF' : '#030303', alpha)

/** Returns the object with all theme variables. It is a different object after each theme change. */
export const currentVariables = (): Style => variables

/** Runs a function with other theme variables, and restores the current ones afterwards. */
export function withVariables<Result>(record: Style, work: () => Result): Result {
  const current = variables
  variables = record
  try {
    return work()
  } finally {
    variables = current
  }
}

export type Variable = (path: string) => any

/** Reads a theme variable by path, such as "text.color". Returns undefined if the theme doesn't define it. */
export const variable: Variable = path => read(variables, path)

/** Returns a colour of the theme, or the kit's own one if the theme doesn't define it. */
export const themeColour = (name: keyof typeof fallbackColours): string => variable(name) ?? fallbackColours[name]

/** Returns the theme's text style with this name, such as "text". `size` is the font size if the theme sets none. */
export function themeFont(record: string, size: number): Style {
  const { color, fontSize = size, fontFamily: family, fontWeight: weight, fontStyle: style } = variable(record) ?? {}
  return {
    color: color ?? fallbackColours['text.color'],
    fontSize,
    fontFamily: fontFamily(family, weight, style),
    fontWeight: fontWeight(weight),
    fontStyle: fontStyle(style),
  }
}

/**
 * Returns a function that reads a theme variable: the extension's own one if it exists, otherwise the general one. Always reads
 * the current theme.
 */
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
