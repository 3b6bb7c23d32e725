import { List, RowBoundary, type Style, type StyleOf, View } from '@app/kit'
import { memo, type ReactElement, type ReactNode, useEffect, useRef } from 'react'
import { View as NativeView, type ViewStyle } from 'react-native'
import { useRowsOfPage } from 'tarvik.core-ui/app/lists/LongPage'
import { belowRefreshButton, RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { useGrowingNumber } from '../../home/useGrowingNumber'
import { InlineListFailure } from '../../ListFailure'
import type { Bounty } from '../../records'

interface RewardRowsProps {
  bounties: Bounty[]
  renderRow: (bounty: Bounty) => ReactElement
  header: ReactElement
  isLoading: boolean
  hasFailed: boolean
  renderEmpty?: () => ReactNode
  /** The list scrolls by itself; else it stands on a page that does. */
  scrollEnabled: boolean
  /** Changing to true brings the top into view. */
  isFilterOpen: boolean
  onRefresh: () => void
  testID: string
  style?: StyleOf<'tarvik.loyalty.BountyList' | 'tarvik.loyalty.ContestList'>
}

/** A list that could not be loaded is not an empty one. */
function NoBounties({ isLoading, hasFailed, renderEmpty, onRefresh }: RewardRowsProps) {
  if (isLoading) return null
  return hasFailed ? <InlineListFailure onRetry={onRefresh} /> : renderEmpty?.()
}

// On a page that scrolls as a whole rows stay once they are drawn.
const steps = { first: 12, more: 4 }
const BLOCK = 24
const AT_A_TIME = 2 * BLOCK
const ROW_HEIGHT = 100

/** Browsers then lay out and paint only what is near the window, and guess the height of the rest. */
const restingOutOfSight = (rows: number) =>
  ({ contentVisibility: 'auto', containIntrinsicSize: `auto ${rows * ROW_HEIGHT}px` }) as ViewStyle

interface RowBlockProps extends Pick<RewardRowsProps, 'bounties' | 'renderRow'> {
  from: number
  to: number
  dividerStyle: Style
}

/** Rows that join the list leave the blocks above them alone: they are neither drawn nor laid out again. */
const RowBlock = memo(({ bounties, from, to, renderRow, dividerStyle }: RowBlockProps) => (
  <NativeView style={restingOutOfSight(to - from)}>
    {bounties.slice(from, to).map((bounty, index) => (
      <View key={bounty.id}>
        {from + index > 0 && <View style={dividerStyle} />}
        <RowBoundary item={bounty}>{renderRow(bounty)}</RowBoundary>
      </View>
    ))}
  </NativeView>
))

function PageRows(props: RewardRowsProps) {
  const { bounties, renderRow, header, testID, style } = props
  const shown = useGrowingNumber(useRowsOfPage(bounties.length, AT_A_TIME), steps)
  return (
    <View testID={testID}>
      {header}
      {bounties.length === 0 && <NoBounties {...props} />}
      {Array.from({ length: Math.ceil(shown / BLOCK) }, (_, block) => {
        const from = block * BLOCK
        const to = Math.min(from + BLOCK, shown)
        return <RowBlock key={from} {...{ bounties, renderRow, from, to }} dividerStyle={style?.dividerStyle} />
      })}
    </View>
  )
}

function ScrollingRows(props: RewardRowsProps) {
  const { bounties, renderRow, header, isFilterOpen, onRefresh, testID, style } = props
  const list = useRef<{ scrollToOffset(to: { offset: number; animated: boolean }): void }>(null)
  useEffect(() => {
    if (isFilterOpen) list.current?.scrollToOffset({ offset: 0, animated: true })
  }, [isFilterOpen])
  return (
    <List<Bounty>
      ref={list}
      testID={testID}
      data={bounties}
      keyExtractor={({ id }: Bounty) => String(id)}
      renderItem={({ item }: { item: Bounty }) => renderRow(item)}
      // These rows take long to draw: fewer at a time, and fewer outside the window, keep the list smooth.
      maxToRenderPerBatch={2}
      windowSize={5}
      contentContainerStyle={isFilterOpen ? belowRefreshButton : undefined}
      ItemSeparatorComponent={() => <View style={style?.dividerStyle} />}
      ListHeaderComponent={header}
      ListEmptyComponent={<NoBounties {...props} />}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
    />
  )
}

export const RewardRows = (props: RewardRowsProps) =>
  props.scrollEnabled ? <ScrollingRows {...props} /> : <PageRows {...props} />
