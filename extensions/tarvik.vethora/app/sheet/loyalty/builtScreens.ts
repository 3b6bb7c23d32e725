import { include, type Style, variable } from '@app/kit'
import { getFontStyles } from '../../fonts/getFontStyles'
import { fontOf } from '../../fonts/textStyle'

/** Screens that the client puts together himself. */
export function builtScreenEntries(): Style {
  const backgroundColor = variable('backgroundColor')
  const mediumGutter = variable('mediumGutter')
  const largeGutter = variable('largeGutter')
  const contentContainerStyle = { backgroundColor, flexGrow: 1 }

  return {
    'tarvik.loyalty.GenericScreen': { contentContainerStyle },
    'tarvik.loyalty.GenericListScreen': {
      contentContainerStyle,
      emptyState: { marginVertical: largeGutter },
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
        borderColor: backgroundColor,
      },
      bottomSheet: { container: { marginHorizontal: mediumGutter, marginTop: largeGutter } },
    },
    'tarvik.loyalty.GenericTabScreen': {
      screen: { backgroundColor },
      tabViewContainer: { backgroundColor },
      tabStyles: { label: getFontStyles(variable('title.fontFamily'), 'bold') },
    },
    'tarvik.loyalty.RowComponent': { flexDirection: 'row' },
  }
}
