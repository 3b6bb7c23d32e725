import { Spinner } from '@app/kit'
import { memo } from 'react'

/** Below a list while its next page loads. */
export const ListFooterIndicator = memo(({ isLoading }: { isLoading: boolean }) =>
  isLoading ? <Spinner styleName="xl-gutter-top xl-gutter-bottom" /> : null,
)
