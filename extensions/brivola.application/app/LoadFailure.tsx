import { useBusy } from '@app/framework'
import { EmptyStateView, Spinner } from '@app/kit'
import { isBusy } from '@app/resources'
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
  const task = useBusy()
  if (task.isBusy || isLoading) return <Spinner styleName={isPart ? 'md-gutter' : 'xl-gutter-top'} />
  return (
    <EmptyStateView
      icon={isPart ? undefined : 'error'}
      styleName={isPart ? 'part' : ''}
      message={t(isPart ? 'partFailedMessage' : 'unexpectedErrorMessage')}
      retryButtonTitle={t('tryAgainButton')}
      // What fails again shows again.
      onRetry={onRetry && (() => task.run(async () => void (await Promise.resolve(onRetry()).catch(() => undefined))))}
      {...props}
    />
  )
}

/** The same for a part of a screen whose data are missing. */
export const MissingPart = ({ data, tryAgain }: { data: unknown; tryAgain?: () => unknown }) => (
  <LoadFailure isPart isLoading={isBusy(data)} onRetry={tryAgain} />
)
