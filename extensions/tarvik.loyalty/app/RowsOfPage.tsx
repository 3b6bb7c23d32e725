import { memoWithTexts } from '@app/framework'
import { RowBoundary } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useRowsOfPage } from 'tarvik.core-ui/app/lists/LongPage'
import { useGrowingNumber } from './useGrowingNumber'

const steps = { first: 12, more: 4 }
const BLOCK = 24
const AT_A_TIME = 2 * BLOCK
const ROW_HEIGHT = 100

/** Lets browsers skip drawing rows that are far from the visible part of the page. The height of skipped rows is estimated. */
const skippedOutOfSight = (rows: number) =>
  ({ contentVisibility: 'auto', containIntrinsicSize: `auto ${rows * ROW_HEIGHT}px` }) as ViewStyle

interface RowsOfPageProps<Item> {
  items: readonly Item[]
  keyOf: (item: Item) => string | number
  /** Must be memoised: when it changes, all rows render again. */
  renderRow: (item: Item, index: number) => ReactNode
}

interface RowBlockProps extends RowsOfPageProps<AnyValue> {
  from: number
  to: number
}

/** Rows are grouped in blocks. When rows are added below, earlier blocks don't render again. */
const RowBlock = memoWithTexts(({ items, from, to, keyOf, renderRow }: RowBlockProps) => (
  <View style={skippedOutOfSight(to - from)}>
    {items.slice(from, to).map((item, index) => (
      <RowBoundary key={keyOf(item)} item={item}>
        <View role="listitem">{renderRow(item, from + index)}</View>
      </RowBoundary>
    ))}
  </View>
))

/** Renders a long list on a page that scrolls as a whole. More rows are added whenever the customer scrolls near the end. */
export function RowsOfPage<Item>(props: RowsOfPageProps<Item>) {
  const { length } = props.items
  const shown = useGrowingNumber(useRowsOfPage(length, AT_A_TIME), steps)
  if (!length) return null
  return (
    <View role="list">
      {Array.from({ length: Math.ceil(Math.min(shown, length) / BLOCK) }, (_, block) => {
        const from = block * BLOCK
        return <RowBlock key={from} {...props} from={from} to={Math.min(from + BLOCK, shown, length)} />
      })}
    </View>
  )
}
