import { useBusy } from '@app/framework'
import { EmptyStateView, Spinner } from '@app/kit'
import type { ComponentProps } from 'react'
import { t } from './texts'

interface LoadFailureProps extends Omit<ComponentProps<typeof EmptyStateView>, 'onRetry'> {
  /** Among other parts of a screen it takes no more room than its words. */
  isPart?: boolean
  /** It is being asked for again. */
  isLoading?: boolean
  onRetry?: () => unknown
}

/** In place of what could not be loaded, be it a part of a screen, a list or a page: says so, and tries again. */
export function LoadFailure({ isPart = false, isLoading = false, onRetry, ...props }: LoadFailureProps) {
  const { isBusy, run } = useBusy()
  if (isBusy || isLoading) return <Spinner styleName={isPart ? 'md-gutter' : 'xl-gutter-top'} />
  return (
    <EmptyStateView
      icon={isPart ? undefined : 'error'}
      styleName={isPart ? 'part' : ''}
      message={t(isPart ? 'partFailedMessage' : 'unexpectedErrorMessage')}
      retryButtonTitle={t('tryAgainButton')}
      // What fails again shows again.
      onRetry={onRetry && (() => run(async () => void (await Promise.resolve(onRetry()).catch(() => undefined))))}
      {...props}
    />
  )
}
