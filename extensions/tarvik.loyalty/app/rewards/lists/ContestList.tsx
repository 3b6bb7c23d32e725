import { bindStyle } from '@app/kit'
import { type ReactNode, useCallback, useMemo } from 'react'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { RewardOrContestRow } from '../rows/RewardOrContestRow'
import { type FilterPanelProps, ListHeader } from './ListHeader'
import { RewardRows } from './RewardRows'
import { type RewardSource, useRewardList } from './useRewardList'

interface ContestListProps extends FilterPanelProps {
  getContests: RewardSource['read']
  fetchContests: NonNullable<RewardSource['fetch']>
  categoryName?: string
  scrollEnabled?: boolean
  renderListHeaderComponent?: (() => ReactNode) | ReactNode
  renderNoContestsComponent?: () => ReactNode
  newBountyLayout?: string
}

const LOTTERY = 8
const noFilters: never[] = []

/** Lists contests. Lotteries aren't included. */
export const ContestList = bindStyle(ext('ContestList'))<ContestListProps>(props => {
  const { getContests, fetchContests, filters = noFilters, categoryName = '', newBountyLayout, style } = props
  const source = { read: getContests, fetch: fetchContests, filters }
  const { bounties, isLoading, hasFailed, load, refresh } = useRewardList('contest', source)

  const contests = useMemo(
    () => bounties.filter(({ reward_type, category }) => reward_type !== LOTTERY && (!categoryName || category === categoryName)),
    [bounties, categoryName],
  )

  const renderRow = useCallback(
    (contest: Bounty) => <RewardOrContestRow bounty={contest} newBountyLayout={newBountyLayout} />,
    [newBountyLayout],
  )
  return (
    <RewardRows
      testID="bountyList.contests"
      bounties={contests}
      renderRow={renderRow}
      header={<ListHeader {...props} isLoading={isLoading} onFilterChange={load} hostHeader={props.renderListHeaderComponent} />}
      isLoading={isLoading}
      hasFailed={hasFailed}
      renderEmpty={props.renderNoContestsComponent}
      scrollEnabled={props.scrollEnabled ?? false}
      isFilterOpen={false}
      onRefresh={refresh}
      style={style}
    />
  )
})
