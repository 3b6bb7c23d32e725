import { EmptyStateView, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import type { usePlace } from './usePlace'

/** Shown by the screens of one place while it is loading, and if it could not be found or loaded. */
export function MissingPlace({ found }: { found: ReturnType<typeof usePlace> }) {
  if (found.isUnknown) return <EmptyStateView testID="placeDetails.unset" icon="error" message={t('errormessage.configError')} />
  return found.isLoading ? <Spinner styleName="xl-gutter-top" /> : <LoadFailure onRetry={found.reload} />
}
