import { EmptyStateView, Spinner } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import type { usePlace } from './usePlace'

/** What a screen about one place shows while it has none. */
export function MissingPlace({ found }: { found: ReturnType<typeof usePlace> }) {
  if (found.isUnknown) return <EmptyStateView testID="placeDetails.unset" icon="error" message={t('errormessage.configError')} />
  return found.isLoading ? <Spinner styleName="xl-gutter-top" /> : <LoadFailure onRetry={found.reload} />
}
