import { type Style, View } from '@app/kit'

/**
 * Marks the icon of a tab or menu entry that has something new, such as unread messages. Each kind of navigation sets its position.
 * `tarvik.vrelmont/app/navigation/badgeRules.ts` decides which entries have one.
 */
export const NotificationDot = ({ style }: { style?: Style }) => <View style={style} testID="navigationItem.badge" />
