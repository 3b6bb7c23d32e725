import { afterInteractions } from '@app/device/after-interactions'
import { List, View } from '@app/kit'
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react'
import { RefreshControl } from 'tarvik.vrelmont/app/lists/RefreshControl'
import { InlineLoadFailure } from '../../loadFailure/InlineLoadFailure'
import type { Bounty } from '../../records'

interface RewardRowsProps {
  rewards: Bounty[]
  renderRow: (reward: Bounty) => ReactElement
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
  style?: any
}

/** A list that could not be loaded is not an empty one. */
function NoRewards({ isLoading, hasFailed, renderEmpty, onRefresh }: RewardRowsProps) {
  if (isLoading) return null
  return hasFailed ? <InlineLoadFailure onRetry={onRefresh} /> : renderEmpty?.()
}

const FIRST_ROWS = 12
const MORE_ROWS = 24

/** On a page that scrolls as a whole every row is drawn: the first ones at once, the others while nothing else happens. */
function useGrowingNumber(total: number): number {
  const [number, setNumber] = useState(FIRST_ROWS)
  useEffect(() => (number < total ? afterInteractions(() => setNumber(number + MORE_ROWS)) : undefined), [number, total])
  return number
}

function PageRows(props: RewardRowsProps) {
  const { rewards, renderRow, header, testID, style } = props
  const shown = useGrowingNumber(rewards.length)
  return (
    <View testID={testID}>
      {header}
      {rewards.length === 0 && <NoRewards {...props} />}
      {rewards.slice(0, shown).map((reward, index) => (
        <View key={reward.id}>
          {index > 0 && <View style={style?.dividerStyle} />}
          {renderRow(reward)}
        </View>
      ))}
    </View>
  )
}

function ScrollingRows(props: RewardRowsProps) {
  const { rewards, renderRow, header, isFilterOpen, onRefresh, testID, style } = props
  const list = useRef<{ scrollToOffset(to: { offset: number; animated: boolean }): void }>(null)
  useEffect(() => {
    if (isFilterOpen) list.current?.scrollToOffset({ offset: 0, animated: true })
  }, [isFilterOpen])
  return (
    <List<Bounty>
      ref={list}
      testID={testID}
      data={rewards}
      keyExtractor={({ id }: Bounty) => String(id)}
      renderItem={({ item }: { item: Bounty }) => renderRow(item)}
      ItemSeparatorComponent={() => <View style={style?.dividerStyle} />}
      ListHeaderComponent={header}
      ListEmptyComponent={<NoRewards {...props} />}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
    />
  )
}

export const RewardRows = (props: RewardRowsProps) =>
  props.scrollEnabled ? <ScrollingRows {...props} /> : <PageRows {...props} />
