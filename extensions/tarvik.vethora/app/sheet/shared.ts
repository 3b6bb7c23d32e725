import { lineHeight, type Style, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { getFontStyles } from '../fonts/getFontStyles'

/** Values that many entries share. */
export interface Shared {
  buttonBorderRadius: number
  buttonBorderWidth: number
  buttonHeight: number
  fulfilledRequirementIconColor: string
  navigationListTextStyle: Style
}

/** Older themes keep some numbers as the `fontSize` of a font record. */
const numberOf = (name: string, legacyName: string): number => variable(name) ?? variable(`${legacyName}.fontSize`)

function navigationListTextStyle(): Style {
  const font = variable('navigationListItemText')
  if (variable('enableNavigationListItemText') !== true || !font) return {}
  const { fontFamily, fontWeight, fontStyle, fontSize } = font
  return { ...getFontStyles(fontFamily, fontWeight, fontStyle), fontSize, lineHeight: lineHeight(fontSize) }
}

export function sharedValues(): Shared {
  const borderWidth = numberOf('buttonBaseBorderWidth', 'primaryButtonBorderWidth')
  const iconColor = variable('fullfilledRequirementIconColor')
  return {
    buttonBorderRadius: numberOf('buttonBaseBorderRadius', 'primaryButtonBorderRadius'),
    buttonBorderWidth: borderWidth === 1 ? StyleSheet.hairlineWidth : borderWidth,
    buttonHeight: numberOf('buttonBaseHeight', 'primaryButtonHeight'),
    // The value that themes carry when nobody has chosen a colour.
    fulfilledRequirementIconColor: iconColor === '#222222' ? variable('featuredColor') : iconColor,
    navigationListTextStyle: navigationListTextStyle(),
  }
}
