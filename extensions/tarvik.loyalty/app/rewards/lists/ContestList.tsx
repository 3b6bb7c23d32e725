import { bindStyle } from '@app/kit'
import { type ReactNode, useCallback, useMemo } from 'react'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { ListBountiesView } from '../rows/ListBountiesView'
import { type FilterPanelProps, ListHeader } from './ListHeader'
import { RewardRows } from './RewardRows'
import { type RewardSource, useRewardSource } from './useRewardSource'

interface ContestListProps extends FilterPanelProps {
  getContests: RewardSource['read']
  fetchContests: NonNullable<RewardSource['fetch']>
  categoryName?: string
  scrollEnabled?: boolean
  renderListHeaderComponent?: (() => ReactNode) | ReactNode
  renderNoContestsComponent?: () => ReactNode
  newBountyLayout?: string
  style?: any
}

const LOTTERY = 8
const noFilters: never[] = []
const noContests: never[] = []

/** The contests a customer can take part in. Lotteries have a place of their own. */
export const ContestList = bindStyle(ext('ContestList'))((props: ContestListProps) => {
  const { getContests, fetchContests, filters = noFilters, categoryName = '', newBountyLayout, style } = props
  const source = { read: getContests, fetch: fetchContests, filters }
  const { data, isLoading, hasFailed, load, refresh } = useRewardSource('contests', source)

  const all: Bounty[] = Array.isArray(data) ? data : (data?.contest ?? noContests)
  const contests = useMemo(
    () => all.filter(({ reward_type, category }) => reward_type !== LOTTERY && (!categoryName || category === categoryName)),
    [all, categoryName],
  )

  const renderRow = useCallback(
    (contest: Bounty) => <ListBountiesView bounty={contest} newBountyLayout={newBountyLayout} />,
    [newBountyLayout],
  )
  return (
    <RewardRows
      testID="bountyList.contests"
      rewards={contests}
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
