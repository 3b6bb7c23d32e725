import { network } from '@app/device/network'
import { useBusy } from '@app/framework'
import { EmptyStateView, Spinner } from '@app/kit'
import { isBusy, isInitialized } from '@app/resources'
import { type ComponentProps, useEffect, useState } from 'react'
import { t } from './texts'

interface LoadFailureProps extends Omit<ComponentProps<typeof EmptyStateView>, 'onRetry'> {
  /** Set if only a part of the screen failed: the message then has no icon and takes little room. */
  isPart?: boolean
  /** Set while a retry is in flight. */
  isLoading?: boolean
  onRetry?: () => unknown
}

/** Replaces a page, a list or a part of a screen that failed to load, and offers to try again. */
export function LoadFailure({ isPart = false, isLoading = false, onRetry, ...props }: LoadFailureProps) {
  const task = useBusy()
  const [isOffline, setOffline] = useState(false)
  useEffect(() => network.on(({ isConnected }) => setOffline(isConnected === false)), [])
  if (task.isBusy || isLoading) return <Spinner styleName={isPart ? 'md-gutter' : 'xl-gutter-top'} />
  return (
    <EmptyStateView
      icon={isPart ? undefined : 'error'}
      styleName={isPart ? 'part' : ''}
      message={t(isPart ? 'partFailedMessage' : isOffline ? 'networkErrorMessage' : 'unexpectedErrorMessage')}
      retryButtonTitle={t('tryAgainButton')}
      // Ignores errors: this message then shows again.
      onRetry={onRetry && (() => task.run(async () => void (await Promise.resolve(onRetry()).catch(() => undefined))))}
      {...props}
    />
  )
}

/**
 * Replaces a part of a screen whose data is missing: with a spinner during loading, and with an error message if loading failed.
 */
export const MissingPart = ({ data, tryAgain }: { data: unknown; tryAgain?: () => unknown }) => (
  <LoadFailure isPart isLoading={isBusy(data) || !isInitialized(data)} onRetry={tryAgain} />
)
