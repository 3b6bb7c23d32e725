import { type Style, View } from '@app/kit'

/**
 * On the icon of a tab or entry that holds something new, such as unread messages. Each kind of navigation gives it its place.
 * Who gets one is decided in `tarvik.vrelmont/app/navigation/badgeRules.ts`.
 */
export const NotificationDot = ({ style }: { style?: Style }) => <View style={style} testID="navigationItem.badge" />
