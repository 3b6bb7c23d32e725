import { type Style, View } from '@app/kit'

/**
 * Marks a tab or an entry of a folder that has something new, such as unread messages. The tab bar and the folders each set the
 * dot's position. `tarvik.vrelmont/app/navigation/badgeRules.ts` decides which entries have a dot.
 */
export const NotificationDot = ({ style }: { style?: Style }) => <View style={style} testID="navigationItem.badge" />
