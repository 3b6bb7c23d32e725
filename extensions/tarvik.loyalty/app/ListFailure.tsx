import { Text, TouchableOpacity, View } from '@app/kit'
import { LoadFailure } from 'brivola.layouts/app/LoadFailure'
import type { ComponentProps } from 'react'
import { t } from './texts'

/** Fills the place of what could not be loaded, in this extension's words. */
export const ListFailure = (props: ComponentProps<typeof LoadFailure>) => (
  <LoadFailure message={t('activityFeed.error')} retryButtonTitle={t('sendPointsScreen.list.retry')} {...props} />
)

/** The same for a part of a page: under its heading the customer must not read "nothing there". */
export const InlineListFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View styleName="h-center md-gutter">
    <Text styleName="h-center">{t('activityFeed.error')}</Text>
    <TouchableOpacity testID="list.retry" accessibilityRole="button" styleName="sm-gutter" onPress={onRetry}>
      <Text styleName="bold-font">{t('sendPointsScreen.list.retry')}</Text>
    </TouchableOpacity>
  </View>
)
