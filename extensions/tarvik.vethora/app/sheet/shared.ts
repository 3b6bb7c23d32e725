import { getFontStyles, include, lineHeight, readableOn, type Style, textFont, textStyle, variable } from '@app/kit'
import { StyleSheet } from 'react-native'
import { adaptColor } from '../colours/adaptColor'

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

function navigationListTextStyle() {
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

/** The line under a text that can be pressed. */
export const underline = () => ({ borderBottomWidth: 2, borderBottomColor: variable('text.color') })

/** The light shadow beneath a card. `elevation` is Android's measure of it. */
export const cardShadow = (shadowColor: string, elevation: number) => ({
  shadowColor,
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.22,
  shadowRadius: 2.22,
  elevation,
})

/** The page's colour, clearly darker. By day that would look switched off: there it is the colour of cards. */
export function shadedBackground() {
  const page = variable('backgroundColor')
  return readableOn(page, 'white', '') ? adaptColor(-0.45, page) : variable('paperColor')
}

/** A row that stands out from the page as a card. */
export const shadedRow = () => ({
  flexDirection: 'row',
  alignItems: 'center',
  borderRadius: 6,
  backgroundColor: shadedBackground(),
  marginHorizontal: variable('mediumGutter'),
  padding: variable('mediumGutter'),
})

/** The same in a list of such rows. */
export const shadedListRow = () => ({ ...shadedRow(), marginTop: variable('mediumGutter'), overflow: 'hidden' })

/** The question whether a customer really wants to leave a group or the leaderboard. */
export const leaveModal = () => ({
  modalContainer: { [include]: ['modalContainer'] },
  modalInnerContainer: { [include]: ['modalInnerContainer'] },
  modalTitle: { marginTop: 25, color: variable('modalTextColor') },
  leaveButton: {
    marginTop: 30,
    width: '60%',
    marginLeft: -15,
    color: variable('modalBackgroundColor'),
    textAlign: 'center',
  },
})

/** A small text button in the header. */
export const navigationBarButton = () => ({
  buttonText: textStyle('text'),
  navButtonText: {
    ...textFont('normal'),
    fontSize: 12,
    color: variable('brivola.navigation.navBarIconsColor'),
    letterSpacing: 0,
  },
})
