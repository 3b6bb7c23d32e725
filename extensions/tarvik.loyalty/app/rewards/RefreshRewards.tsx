import { useBusy } from '@app/framework'
import type { ComponentProps } from 'react'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'

interface RefreshRewardsProps extends Omit<ComponentProps<typeof RefreshControl>, 'refreshing' | 'onRefresh'> {
  onRefresh: () => Promise<unknown>
}

/**
 * Pull-to-refresh for rewards. Its indicator doesn't appear when the app reloads them by itself, because iPhones would move the
 * whole page down for it.
 */
export function RefreshRewards({ onRefresh, ...props }: RefreshRewardsProps) {
  const { isBusy, run } = useBusy()
  return <RefreshControl {...props} refreshing={isBusy} onRefresh={() => run(onRefresh)} />
}
