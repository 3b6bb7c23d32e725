import { isMotionReduced } from '@app/device/reduced-motion'
import { List, Spinner, type StyleOf, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { type ReactElement, type ReactNode, useCallback, useEffect, useRef } from 'react'
import { RowsOfPage } from '../../RowsOfPage'
import type { Bounty } from '../../records'
import { RefreshRewards } from '../RefreshRewards'

interface RewardRowsProps {
  bounties: Bounty[]
  renderRow: (bounty: Bounty) => ReactElement
  header: ReactElement
  isLoading: boolean
  hasFailed: boolean
  renderEmpty?: () => ReactNode
  /** True if the list scrolls on its own, false if it is part of a scrolling page. */
  scrollEnabled: boolean
  /** When this changes to true, the list scrolls to the top. */
  isFilterOpen: boolean
  onRefresh: () => Promise<unknown>
  testID: string
  style?: StyleOf<'tarvik.loyalty.BountyList' | 'tarvik.loyalty.ContestList'>
}

/**
 * Shown if there are no rows. Only an empty list has a spinner: rows reload whenever the customer returns to the app, and a spinner
 * would move them.
 */
function NoBounties({ isLoading, hasFailed, renderEmpty, onRefresh }: RewardRowsProps) {
  if (isLoading) return <Spinner styleName="xl-gutter" />
  return hasFailed ? <LoadFailure isPart onRetry={onRefresh} /> : renderEmpty?.()
}

const idOf = ({ id }: Bounty) => id

function PageRows(props: RewardRowsProps) {
  const { bounties, renderRow, header, testID, style } = props
  const dividerStyle = style?.dividerStyle
  const renderDivided = useCallback(
    (bounty: Bounty, index: number) => (
      <>
        {index > 0 && <View style={dividerStyle} />}
        {renderRow(bounty)}
      </>
    ),
    [renderRow, dividerStyle],
  )
  return (
    <View testID={testID}>
      {header}
      {bounties.length === 0 && <NoBounties {...props} />}
      <RowsOfPage items={bounties} keyOf={idOf} renderRow={renderDivided} />
    </View>
  )
}

function ScrollingRows(props: RewardRowsProps) {
  const { bounties, renderRow, header, isFilterOpen, onRefresh, testID, style } = props
  const list = useRef<{ scrollToOffset(to: { offset: number; animated: boolean }): void }>(null)
  useEffect(() => {
    if (isFilterOpen) list.current?.scrollToOffset({ offset: 0, animated: !isMotionReduced() })
  }, [isFilterOpen])
  return (
    <List<Bounty>
      ref={list}
      testID={testID}
      data={bounties}
      keyExtractor={({ id }: Bounty) => String(id)}
      renderItem={({ item }: { item: Bounty }) => renderRow(item)}
      // These rows take long to render. With small batches and few rows outside the window, the list scrolls smoothly.
      maxToRenderPerBatch={2}
      windowSize={5}
      ItemSeparatorComponent={() => <View style={style?.dividerStyle} />}
      ListHeaderComponent={header}
      ListEmptyComponent={<NoBounties {...props} />}
      refreshControl={<RefreshRewards onRefresh={onRefresh} />}
    />
  )
}

export const RewardRows = (props: RewardRowsProps) =>
  props.scrollEnabled ? <ScrollingRows {...props} /> : <PageRows {...props} />
