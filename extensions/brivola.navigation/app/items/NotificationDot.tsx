import { type Style, View } from '@app/kit'

/**
 * Marks the icon of a tab or menu entry that has something new, such as unread messages. The tab bar, the drawer and the
 * folders each set the dot's position. `tarvik.vrelmont/app/navigation/badgeRules.ts` decides which entries have a dot.
 */
export const NotificationDot = ({ style }: { style?: Style }) => <View style={style} testID="navigationItem.badge" />
