import { type Entries, getFontStyles, textStyle, uprightTextStyle, variable } from '@app/kit'
import { ext } from '../names'

export const filterEntries = {
  [ext('GenericFilter')]: () => {
    const inputFont = { ...textStyle('filterFieldFontStyle'), ...getFontStyles(variable('filterFieldFontStyle.fontFamily')) }
    const dividerColor = variable('filterDividerColor')
    const frame = { borderWidth: 1, borderColor: dividerColor }
    return {
      container: {},
      innerContainer: { marginBottom: 30 },
      filterLabel: { ...uprightTextStyle('filterLabelFontStyle'), marginBottom: 14 },
      filterItemButton: {
        borderWidth: 1,
        borderColor: variable('itemButtonNeutralBorderColor'),
        backgroundColor: variable('itemButtonNeutralFillColor'),
        borderRadius: 6,
        width: 'auto',
        maxWidth: '100%',
        paddingVertical: 5,
        paddingHorizontal: 18,
        marginRight: 5,
        marginTop: 5,
      },
      filterItemButtonActive: {
        borderColor: variable('itemButtonActiveFillColor'),
        backgroundColor: variable('itemButtonActiveFillColor'),
      },
      filterText: { ...uprightTextStyle('filterFieldFontStyle'), letterSpacing: 0 },
      filterTextActive: { color: variable('itemButtonActiveTextColor') },
      multiSelect: { container: { flexDirection: 'row', alignItems: 'center' } },
      searchContainer: {
        position: 'relative',
        flex: 1,
        overflow: 'hidden',
        borderRadius: 20,
        paddingHorizontal: 15,
        backgroundColor: variable('searchBoxBackgroundColor'),
      },
      // The padding leaves space for the icons on the left and right: "search" and "clear".
      searchInput: {
        ...inputFont,
        height: 40,
        width: '100%',
        paddingLeft: 35,
        paddingRight: 35,
        backgroundColor: variable('searchBoxBackgroundColor'),
      },
      // Both borders are the same, so the field looks the same with and without keyboard focus.
      rangeFilterInputBox: {
        ...inputFont,
        borderColor: dividerColor,
        width: 110,
        height: 40,
        padding: 10,
        borderRadius: 6,
        marginRight: 20,
        withBorder: frame,
        withoutBorder: frame,
      },
      confirmButtonNeutral: {
        backgroundColor: variable('secondaryButtonBackgroundColor'),
        borderColor: variable('secondaryButtonBorderColor'),
      },
      confirmButtonNeutralText: { color: variable('secondaryButtonTextColor') },
      confirmButtonActiveText: { color: variable('primaryButtonText.color') },
      // By default, the kit's divider is a wide gap. These values reduce it to a line.
      divider: { height: 1, borderBottomWidth: 1, borderBottomColor: dividerColor, padding: 0, marginVertical: 20 },
      closeIcon: { color: variable('text.color') },
    }
  },
} satisfies Entries
