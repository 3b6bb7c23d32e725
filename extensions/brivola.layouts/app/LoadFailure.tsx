import { Button, EmptyStateView, Text } from '@app/kit'
import { t } from 'brivola.application/app/texts'
import type { ComponentProps } from 'react'

type LoadFailureProps = ComponentProps<typeof EmptyStateView>

/** In place of what could not be loaded: says so, and tries again where that may help. The button follows the message however tall the place is. */
export const LoadFailure = ({ onRetry, retryButtonTitle = t('tryAgainButton'), ...props }: LoadFailureProps) => (
  <EmptyStateView icon="error" message={t('unexpectedErrorMessage')} {...props}>
    {onRetry && (
      <Button styleName="clear" testID="emptyState.retry" style={{ marginTop: 15 }} onPress={onRetry}>
        <Text>{retryButtonTitle}</Text>
      </Button>
    )}
  </EmptyStateView>
)
