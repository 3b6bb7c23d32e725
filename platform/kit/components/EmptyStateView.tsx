import type { ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import type { Style } from '../style/merge'
import { variable } from '../style/variables'
import { Button } from './Button'
import { buttonNames } from './buttonNames'
import { Icon } from './Icon'
import type { Kit } from './kitProps'
import { Subtitle, Text, Title } from './Text'
import { containerIncludes, View } from './View'

type EmptyStateViewProps = Kit<ViewProps> & {
  icon?: string
  title?: string
  message?: string
  onRetry?: () => void
  retryButtonTitle?: string
}

/** Stands where content is missing: says why, and offers to try again. */
export const EmptyStateView = bindStyle('brivola.ui.EmptyStateView')(
  ({ icon, title, message, onRetry, retryButtonTitle, styleName, children, ...props }: EmptyStateViewProps) => (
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
        <View styleName="anchor-bottom">
          <Button
            styleName="clear"
            accessibilityLabel={retryButtonTitle || buttonNames.refresh()}
            testID="emptyState.retry"
            onPress={onRetry}
          >
            {retryButtonTitle ? <Text>{retryButtonTitle}</Text> : <Icon name="refresh" />}
          </Button>
        </View>
      )}
    </View>
  ),
)

export const emptyStateViewEntries = (): Style => ({
  'brivola.ui.EmptyStateView': {
    ...containerIncludes,
    flexGrow: 1,
    minHeight: 260,
    alignItems: 'center',
    justifyContent: 'center',
    padding: variable('largeGutter'),
    'brivola.ui.View': {
      'brivola.ui.Title': { marginTop: variable('mediumGutter'), textAlign: 'center' },
      'brivola.ui.Subtitle': { marginTop: variable('mediumGutter'), maxWidth: '100%', textAlign: 'center' },
      'brivola.ui.View': {
        '.icon-placeholder': {
          alignItems: 'center',
          justifyContent: 'center',
          width: 62,
          height: 62,
          borderRadius: 31,
          backgroundColor: 'rgba(3, 3, 3, 0.1)',
        },
        '.anchor-bottom': { position: 'absolute', bottom: variable('mediumGutter'), alignSelf: 'center' },
      },
    },
  },
})
