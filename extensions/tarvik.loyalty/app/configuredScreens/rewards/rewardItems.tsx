import { type AnyComponent, type AnyProps, View } from '@app/kit'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { memo, useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import { RewardGridItemCard } from 'tarvik.core-ui/app/cards/RewardGridItemCard'
import { RewardLargeCard } from 'tarvik.core-ui/app/cards/RewardLargeCard'
import type { Bounty } from '../../records'
import { ActivateRewardButton } from '../../rewards/activation/ActivateRewardButton'
import { isApiRedemption } from '../../rewards/rewardRules'
import { mapRewardToCardItemProps, navigateToRewardDetailScreen } from './cardProps'

/** A reward or contest in a configured list; any other prop goes to its card. */
export interface RewardItemProps extends AnyProps {
  item: Bounty
  /** Loads the list anew. */
  fetchData?: () => void
}

function useCard(item: Bounty, fetchData?: () => void) {
  const isSignedIn = useSelector(isAuthenticated)
  return useMemo(
    () => ({
      ...mapRewardToCardItemProps(item, isSignedIn),
      onPress: () => navigateToRewardDetailScreen(item, fetchData),
    }),
    [item, isSignedIn, fetchData],
  )
}

const asListItem = (Card: AnyComponent) =>
  memo(({ item, fetchData, ...cardProps }: RewardItemProps) => <Card {...useCard(item, fetchData)} {...cardProps} />)

export const RewardListItem = asListItem(RewardCard)
export const RewardLargeListItem = asListItem(RewardLargeCard)

interface GridItemProps extends RewardItemProps {
  index?: number
  itemMargin?: number
  /** One of two cards side by side. */
  displayedInGrid?: boolean
}

export const RewardGridItem = memo((props: GridItemProps) => {
  const { item, index = 0, itemMargin = 12, fetchData, displayedInGrid = true, ...cardProps } = props
  const { width } = useWindowDimensions()
  const { chipText, ...mapped } = useCard(item, fetchData)
  // Such a reward is switched on and off where it stands.
  const isSwitched = isApiRedemption(item)
  const card = (
    <RewardGridItemCard
      additionalContent={isSwitched ? <ActivateRewardButton rewardId={item.id} reward={item} /> : null}
      {...(mapped as object)}
      chipText={isSwitched ? '' : chipText}
      {...cardProps}
    />
  )
  if (!displayedInGrid) return card
  const [outer, inner] = [itemMargin, itemMargin / 2]
  const [paddingLeft, paddingRight] = index % 2 ? [inner, outer] : [outer, inner]
  return <View style={{ width: width / 2, paddingVertical: inner, paddingLeft, paddingRight }}>{card}</View>
})
