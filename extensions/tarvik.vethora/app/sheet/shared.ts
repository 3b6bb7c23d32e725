import { getFontStyles, include, lineHeight, readableOn, type Style, textFont, textStyle, variable } from '@app/kit'
import { onHeader } from 'brivola.navigation/app/look/variables'
import { StyleSheet } from 'react-native'
import { adaptColor } from '../colours/adaptColor'

export interface SharedValues {
  buttonBorderRadius: number
  buttonBorderWidth: number
  buttonHeight: number
  fulfilledRequirementIconColor: string
  navigationListTextStyle: Style
}

/** Returns a number from the theme. Older themes store some numbers as the `fontSize` of a font record. */
const numberOf = (name: string, legacyName: string): number => variable(name) ?? variable(`${legacyName}.fontSize`)

function navigationListTextStyle() {
  const font = variable('navigationListItemText')
  if (variable('enableNavigationListItemText') !== true || !font) return {}
  const { fontFamily, fontWeight, fontStyle, fontSize } = font
  return { ...getFontStyles(fontFamily, fontWeight, fontStyle), fontSize, lineHeight: lineHeight(fontSize) }
}

export function sharedValues(): SharedValues {
  const borderWidth = numberOf('buttonBaseBorderWidth', 'primaryButtonBorderWidth')
  const iconColor = variable('fullfilledRequirementIconColor')
  return {
    buttonBorderRadius: numberOf('buttonBaseBorderRadius', 'primaryButtonBorderRadius'),
    buttonBorderWidth: borderWidth === 1 ? StyleSheet.hairlineWidth : borderWidth,
    buttonHeight: numberOf('buttonBaseHeight', 'primaryButtonHeight'),
    // #222222 is the themes' default: the client hasn't chosen a colour.
    fulfilledRequirementIconColor: iconColor === '#222222' ? variable('featuredColor') : iconColor,
    navigationListTextStyle: navigationListTextStyle(),
  }
}

/** For texts that can be pressed. */
export const underline = () => ({ borderBottomWidth: 2, borderBottomColor: variable('text.color') })

/** Styles the light shadow below a card. Android uses only `elevation`. */
export const cardShadow = (shadowColor: string, elevation: number) => ({
  shadowColor,
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.22,
  shadowRadius: 2.22,
  elevation,
})

/**
 * Returns the background of rows that stand out from the page. In dark themes, it is a darker shade of the page's colour. In
 * light themes, it is the colour of cards, because a darker row would look disabled.
 */
export function shadedBackground() {
  const page = variable('backgroundColor')
  return readableOn(page, 'white', '') ? adaptColor(-0.45, page) : variable('paperColor')
}

export const shadedRow = () => ({
  flexDirection: 'row',
  alignItems: 'center',
  borderRadius: 6,
  backgroundColor: shadedBackground(),
  marginHorizontal: variable('mediumGutter'),
  padding: variable('mediumGutter'),
})

export const shadedListRow = () => ({ ...shadedRow(), marginTop: variable('mediumGutter'), overflow: 'hidden' })

/** Styles the dialog that asks whether the customer really wants to leave a group or the leaderboard. */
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

/** Styles a small text button in the header. */
export const navigationBarButton = () => ({
  // For dialogs, whose bar has the header's background.
  buttonText: { ...textStyle('text'), color: onHeader(variable('text.color')) },
  navButtonText: {
    ...textFont('normal'),
    fontSize: 12,
    color: variable('brivola.navigation.navBarIconsColor'),
    letterSpacing: 0,
  },
})
