import { EmptyStateView } from '@app/kit'
import { t } from 'brivola.application/app/texts'
import type { ComponentProps } from 'react'

/** In place of what could not be loaded: says so, and tries again where that may help. */
export const LoadFailure = (props: ComponentProps<typeof EmptyStateView>) => (
  <EmptyStateView icon="error" message={t('unexpectedErrorMessage')} retryButtonTitle={t('tryAgainButton')} {...props} />
)
