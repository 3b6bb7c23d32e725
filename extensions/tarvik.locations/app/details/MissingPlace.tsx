import { EmptyStateView, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import type { usePlace } from './usePlace'

/** Shown instead of a place's details while they are loading, and if the place could not be found or loaded. */
export function MissingPlace({ found }: { found: ReturnType<typeof usePlace> }) {
  if (found.isUnknown) return <EmptyStateView testID="placeDetails.unset" icon="error" message={t('errormessage.configError')} />
  if (found.isLoading) return <Spinner styleName="xl-gutter-top" />
  return <LoadFailure onRetry={found.reload} {...(found.isDeleted && { message: t('placeDetails.notAvailable') })} />
}
