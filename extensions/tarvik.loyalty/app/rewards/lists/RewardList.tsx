import { bindStyle } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useCallback, useMemo, useState } from 'react'
import { ext } from '../../names'
import type { Bounty, Id } from '../../records'
import { RewardOrContestRow, type RewardOrContestRowProps } from '../rows/RewardOrContestRow'
import { type FilterPanelProps, ListHeader } from './ListHeader'
import { RewardRows } from './RewardRows'
import { sortBountiesByReachability } from './rewardOrder'
import { type RewardSource, useRewardList } from './useRewardList'

interface RewardListProps extends FilterPanelProps, Partial<Omit<RewardOrContestRowProps, 'bounty' | 'style'>> {
  getBounties: RewardSource['read']
  fetchBounties?: RewardSource['fetch']
  categoryName?: string
  /** If set, the list contains only this shop's rewards. The shop's screen loads them. */
  shopId?: Id | null
  scrollEnabled?: boolean
  renderListHeaderComponent?: (() => ReactNode) | ReactNode
  renderNoBountiesComponent?: () => ReactNode
}

const noFilters: never[] = []

/** Lists rewards, and how close the customer is to each of them. */
export const RewardList = bindStyle(ext('BountyList'))<RewardListProps>(props => {
  const { getBounties, fetchBounties, filters = noFilters, categoryName = '', shopId = null, style } = props
  const [isSorted] = useState(useSelector(state => getVrelSettings(state, 'loyalty')?.location_point_pool_enabled === true))
  const fetch = shopId === null ? fetchBounties : undefined
  const { isLoading, hasFailed, load, refresh, ...list } = useRewardList('in_shop', { read: getBounties, fetch, filters })

  const bounties = useMemo(() => {
    const chosen = categoryName ? list.bounties.filter(({ category }) => category === categoryName) : list.bounties
    return isSorted ? sortBountiesByReachability(chosen) : chosen
  }, [list.bounties, categoryName, isSorted])

  const { newBountyLayout, showBountyShopInList, bountyPreviewImage, redeemButtonPosition } = props
  const renderRow = useCallback(
    (bounty: Bounty) => (
      <RewardOrContestRow {...{ bounty, newBountyLayout, showBountyShopInList, bountyPreviewImage, redeemButtonPosition }} />
    ),
    [newBountyLayout, showBountyShopInList, bountyPreviewImage, redeemButtonPosition],
  )
  return (
    <RewardRows
      testID="bountyList.rewards"
      bounties={bounties}
      renderRow={renderRow}
      header={<ListHeader {...props} isLoading={isLoading} onFilterChange={load} hostHeader={props.renderListHeaderComponent} />}
      isLoading={isLoading}
      hasFailed={hasFailed}
      renderEmpty={props.renderNoBountiesComponent}
      scrollEnabled={props.scrollEnabled ?? false}
      isFilterOpen={props.isFilterCollapsed === false}
      onRefresh={refresh}
      style={style}
    />
  )
})
