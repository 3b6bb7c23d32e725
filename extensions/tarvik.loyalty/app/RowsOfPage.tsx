import { drawnWhenChanged } from '@app/framework'
import { RowBoundary } from '@app/kit'
import type { AnyValue } from '@app/resources'
import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useRowsOfPage } from 'tarvik.core-ui/app/lists/LongPage'
import { useGrowingNumber } from './classicHome/useGrowingNumber'

const steps = { first: 12, more: 4 }
const BLOCK = 24
const AT_A_TIME = 2 * BLOCK
const ROW_HEIGHT = 100

/** Browsers then lay out and paint only what is near the window, and guess the height of the rest. */
const restingOutOfSight = (rows: number) =>
  ({ contentVisibility: 'auto', containIntrinsicSize: `auto ${rows * ROW_HEIGHT}px` }) as ViewStyle

interface RowsOfPageProps<Item> {
  items: readonly Item[]
  keyOf: (item: Item) => string | number
  /** The rows are drawn anew when it changes. */
  renderRow: (item: Item, index: number) => ReactNode
}

interface RowBlockProps extends RowsOfPageProps<AnyValue> {
  from: number
  to: number
}

/** Rows that join the list leave the blocks above them alone: they are neither drawn nor laid out again. */
const RowBlock = drawnWhenChanged(({ items, from, to, keyOf, renderRow }: RowBlockProps) => (
  <View style={restingOutOfSight(to - from)}>
    {items.slice(from, to).map((item, index) => (
      <RowBoundary key={keyOf(item)} item={item}>
        <View role="listitem">{renderRow(item, from + index)}</View>
      </RowBoundary>
    ))}
  </View>
))

/** A list that may be long on a page that scrolls as a whole: more rows come as he nears the end, and stay once they are drawn. */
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
