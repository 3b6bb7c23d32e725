import { EmptyStateView, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import type { usePlace } from './usePlace'

/** Shown instead of a place's details while they are loading, and if the place could not be found or loaded. */
export function MissingPlace({ found }: { found: ReturnType<typeof usePlace> }) {
  if (found.isUnknown) return <EmptyStateView testID="placeDetails.unset" icon="error" message={t('errormessage.configError')} />
  return found.isLoading ? <Spinner styleName="xl-gutter-top" /> : <LoadFailure onRetry={found.reload} />
}
