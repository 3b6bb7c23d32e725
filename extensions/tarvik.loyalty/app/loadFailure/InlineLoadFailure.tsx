import { Text, TouchableOpacity, View } from '@app/kit'
import { t } from '../texts'

/** The same for a part of a page: under its heading the customer must not read "nothing there". */
export const InlineLoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View styleName="h-center md-gutter">
    <Text styleName="h-center">{t('activityFeed.error')}</Text>
    <TouchableOpacity testID="list.retry" accessibilityRole="button" styleName="sm-gutter" onPress={onRetry}>
      <Text styleName="bold-font">{t('sendPointsScreen.list.retry')}</Text>
    </TouchableOpacity>
  </View>
)
