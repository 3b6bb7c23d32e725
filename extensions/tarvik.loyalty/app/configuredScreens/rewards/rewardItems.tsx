import { memoWithTexts } from '@app/framework'
import { type AnyComponent, type AnyProps, View } from '@app/kit'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import { RewardGridItemCard } from 'tarvik.core-ui/app/cards/RewardGridItemCard'
import { RewardLargeCard } from 'tarvik.core-ui/app/cards/RewardLargeCard'
import type { Bounty } from '../../records'
import { ActivateRewardButton } from '../../rewards/activation/ActivateRewardButton'
import { isRedeemedByServer } from '../../rewards/rewardRules'
import { mapRewardToCardItemProps, navigateToRewardDetailScreen } from './cardProps'

/** Props for a reward or contest in a configured list. Props that aren't listed here are passed to its card. */
export interface RewardItemProps extends AnyProps {
  item: Bounty
  /** Reloads the list. */
  fetchData?: () => void
}

/** Shows long prices in full, for example those that contain the name of a shop. */
const twoLines = { numberOfLines: 2 }

function useCard(item: Bounty, fetchData?: () => void) {
  const isSignedIn = useSelector(isAuthenticated)
  return useMemo(
    () => ({
      ...mapRewardToCardItemProps(item, isSignedIn),
      subtitleProps: twoLines,
      onPress: () => navigateToRewardDetailScreen(item, fetchData),
    }),
    [item, isSignedIn, fetchData],
  )
}

const asListItem = (Card: AnyComponent) =>
  memoWithTexts(({ item, fetchData, ...cardProps }: RewardItemProps) => <Card {...useCard(item, fetchData)} {...cardProps} />)

export const RewardListItem = asListItem(RewardCard)
export const RewardLargeListItem = asListItem(RewardLargeCard)

interface GridItemProps extends RewardItemProps {
  index?: number
  itemMargin?: number
  /** True if the card is part of a grid, false in a slider. */
  displayedInGrid?: boolean
  numColumns?: number
}

/**
 * Returns a card's width and padding. All cards in a row get the same width, with `margin` between them and at the edges of the
 * window.
 */
function placeInGrid(index: number, columns: number, width: number, margin: number) {
  const card = (width - (columns + 1) * margin) / columns
  const paddingLeft = index % columns === 0 ? margin : margin / 2
  const paddingRight = index % columns === columns - 1 ? margin : margin / 2
  return { width: paddingLeft + card + paddingRight, paddingLeft, paddingRight, paddingVertical: margin / 2 }
}

export const RewardGridItem = memoWithTexts((props: GridItemProps) => {
  const { item, index = 0, itemMargin = 12, fetchData, displayedInGrid = true, numColumns = 1, ...cardProps } = props
  const { width } = useWindowDimensions()
  const { chipText, ...mapped } = useCard(item, fetchData)
  // Customers switch these rewards on and off with a button on the card. The server redeems them automatically.
  const isSwitched = isRedeemedByServer(item)
  const card = (
    <RewardGridItemCard
      additionalContent={isSwitched ? <ActivateRewardButton rewardId={item.id} reward={item} /> : null}
      {...(mapped as object)}
      chipText={isSwitched ? '' : chipText}
      {...cardProps}
    />
  )
  if (!displayedInGrid) return card
  // Uses at least two columns, because the picture of a card with full width would fill the screen.
  return <View style={placeInGrid(index, Math.max(2, numColumns), width, itemMargin)}>{card}</View>
})
