import type { ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { Button } from './Button'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { Subtitle, Text, Title } from './Text'
import { View } from './View'

type EmptyStateViewProps = Kit<ViewProps> & {
  icon?: string
  title?: string
  message?: string
  onRetry?: () => void
  retryButtonTitle?: string
}

/** Shown instead of missing content. Explains why it is missing, and can offer to retry. */
export const EmptyStateView = bindStyle('brivola.ui.EmptyStateView')<EmptyStateViewProps>(
  ({ icon, title, message, onRetry, retryButtonTitle, styleName, children, ...props }) => (
    <View {...props}>
      {icon && (
        <View styleName="icon-placeholder">
          <Icon name={icon} />
        </View>
      )}
      {title && <Title>{title}</Title>}
      {message && <Subtitle styleName="h-center">{message}</Subtitle>}
      {children}
      {onRetry && (
        <Button styleName="secondary" testID="emptyState.retry" style={{ marginTop: 20 }} onPress={onRetry}>
          <Text>{retryButtonTitle || buttonNames.refresh()}</Text>
        </Button>
      )}
    </View>
  ),
)
