import { EmptyStateView } from '@app/kit'
import { t } from 'brivola.application/app/texts'
import type { ComponentProps } from 'react'

type LoadFailureProps = ComponentProps<typeof EmptyStateView> & { onRetry: () => void }

/** In place of what could not be loaded: says so, and tries again. */
export const LoadFailure = (props: LoadFailureProps) => (
  <EmptyStateView icon="error" message={t('unexpectedErrorMessage')} retryButtonTitle={t('tryAgainButton')} {...props} />
)
