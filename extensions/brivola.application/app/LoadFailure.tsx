import { useBusy } from '@app/framework'
import { EmptyStateView, Spinner } from '@app/kit'
import { isBusy } from '@app/resources'
import type { ComponentProps } from 'react'
import { t } from './texts'

interface LoadFailureProps extends Omit<ComponentProps<typeof EmptyStateView>, 'onRetry'> {
  /** Drawn as one part among others: takes no more room than its text. */
  isPart?: boolean
  /** The retry is in flight. */
  isLoading?: boolean
  onRetry?: () => unknown
}

/** Replaces a page, a list or a part of a screen that failed to load, and offers to try again. */
export function LoadFailure({ isPart = false, isLoading = false, onRetry, ...props }: LoadFailureProps) {
  const task = useBusy()
  if (task.isBusy || isLoading) return <Spinner styleName={isPart ? 'md-gutter' : 'xl-gutter-top'} />
  return (
    <EmptyStateView
      icon={isPart ? undefined : 'error'}
      styleName={isPart ? 'part' : ''}
      message={t(isPart ? 'partFailedMessage' : 'unexpectedErrorMessage')}
      retryButtonTitle={t('tryAgainButton')}
      // If the retry fails too, this message shows again.
      onRetry={onRetry && (() => task.run(async () => void (await Promise.resolve(onRetry()).catch(() => undefined))))}
      {...props}
    />
  )
}

/** Replaces a part of a screen without data. Shows a spinner while they load, and the failure afterwards. */
export const MissingPart = ({ data, tryAgain }: { data: unknown; tryAgain?: () => unknown }) => (
  <LoadFailure isPart isLoading={isBusy(data)} onRetry={tryAgain} />
)
