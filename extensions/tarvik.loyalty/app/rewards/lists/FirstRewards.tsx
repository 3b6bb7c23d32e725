import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { type AnyProps, View } from '@app/kit'
import { hasOnlyFailed, isInitialized } from '@app/resources'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useMemo } from 'react'
import { getContestDetailScreen } from 'tarvik.vrelmont/app/links/registry'
import type { Bounty } from '../../records'
import { fetchBounties } from '../../state/requests'
import { getBounties } from '../../state/selectors'
import { ContestCard } from '../contests/ContestCard'
import { RewardOrContestRow } from '../rows/RewardOrContestRow'

interface FirstRewardsProps extends TreeComponentProps {
  bountyKind?: 'reward' | 'contest'
  numberOfItems?: number
  rewardsCategory?: string
  /** One or more categories to leave out. Ignored if `rewardsCategory` is set. */
  rewardsCategoryExcluded?: string | string[]
  /** Props that every row or card gets. */
  renderComponentProps?: AnyProps
}

function inCategory(bounties: Bounty[], included: string, excluded: string | string[]): Bounty[] {
  if (included) return bounties.filter(({ category }) => category === included)
  const unwanted = [excluded].flat().filter(Boolean)
  return unwanted.length ? bounties.filter(({ category }) => !unwanted.includes(category ?? '')) : bounties
}

const openContest = ({ id }: Bounty) => navigateTo(getContestDetailScreen(), { bountyId: id })

/** A short list on a configured screen, with only the first rewards or contests. */
export function FirstRewards(props: FirstRewardsProps) {
  const { bountyKind = 'reward', numberOfItems = 25, rewardsCategory = '', rewardsCategoryExcluded = '' } = props
  const { renderComponentProps = {}, testID = 'bountyList', componentMounted, reportData, tryAgain } = props
  const dispatch = useDispatch()
  const lists = useSelector(getBounties)
  useTreeDependencies(componentMounted, { name: 'fetchBounties', func: () => dispatch(fetchBounties()) })

  const bounties = useMemo(() => {
    const all = lists[bountyKind === 'contest' ? 'contest' : 'in_shop'] ?? []
    return inCategory(all.filter(Boolean), rewardsCategory, rewardsCategoryExcluded)
  }, [lists, bountyKind, rewardsCategory, rewardsCategoryExcluded])
  const hasFailed = hasOnlyFailed(lists)
  const hasData = !isInitialized(lists) || hasFailed || bounties.length > 0
  useEffect(() => reportData?.(hasData), [reportData, hasData])

  if (hasFailed) return <MissingPart data={lists} tryAgain={tryAgain} />
  if (!bounties.length) return null
  return (
    <View testID={testID}>
      {bounties
        .slice(0, numberOfItems)
        .map(bounty =>
          bountyKind === 'contest' ? (
            <ContestCard key={bounty.id} {...renderComponentProps} sweepstake={bounty} onSweepstakePress={openContest} />
          ) : (
            <RewardOrContestRow key={bounty.id} {...renderComponentProps} bounty={bounty} />
          ),
        )}
    </View>
  )
}
