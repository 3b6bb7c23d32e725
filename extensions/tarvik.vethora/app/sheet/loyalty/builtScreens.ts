import { type Entries, include, variable } from '@app/kit'
import { getFontStyles } from '../../fonts/getFontStyles'
import { fontOf } from '../../fonts/textStyle'

const contentContainerStyle = () => ({ backgroundColor: variable('backgroundColor'), flexGrow: 1 })

/** Screens that the client puts together himself. */
export const builtScreenEntries: Entries = {
  'tarvik.loyalty.GenericScreen': () => ({ contentContainerStyle: contentContainerStyle() }),
  'tarvik.loyalty.GenericListScreen': () => ({
    contentContainerStyle: contentContainerStyle(),
    emptyState: { marginVertical: variable('largeGutter') },
    actionButtonGroup: { paddingBottom: variable('smallGutter'), zIndex: 10 },
    buttonGroupText: fontOf('title'),
    notificationBadge: {
      [include]: ['notificationBadge'],
      width: 10,
      height: 10,
      left: -1,
      right: null,
      top: -1,
      borderWidth: 1,
      borderColor: variable('backgroundColor'),
    },
    bottomSheet: { container: { marginHorizontal: variable('mediumGutter'), marginTop: variable('largeGutter') } },
  }),
  'tarvik.loyalty.GenericTabScreen': () => ({
    screen: { backgroundColor: variable('backgroundColor') },
    tabViewContainer: { backgroundColor: variable('backgroundColor') },
    tabStyles: { label: getFontStyles(variable('title.fontFamily'), 'bold') },
  }),
  'tarvik.loyalty.RowComponent': () => ({ flexDirection: 'row' }),
}
