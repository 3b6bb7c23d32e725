/*
 * Simulates a paged list whose only state is the number of rows. Loading more adds 20 to it, and
 * refreshing returns to the first 20.
 */
import { ListView, Row, Subtitle, View } from '@app/kit'
import { useState } from 'react'
import { useText } from '../texts'

const PAGE = 20

export function Lists() {
  const text = useText()
  const [count, setCount] = useState(PAGE)
  // The rows follow from the count alone: 40 gives ids 0 to 39, displayed as 1 to 40.
  const data = Array.from({ length: count }, (_, id) => ({ id }))
  return (
    <View style={{ height: 300 }}>
      <ListView
        data={data}
        renderRow={({ id }: { id: number }) => (
          <Row>
            <Subtitle>{text(`Filiale ${id + 1}`, `Café ${id + 1}`)}</Subtitle>
          </Row>
        )}
        onRefresh={() => setCount(PAGE)}
        onLoadMore={() => setCount(count + PAGE)}
      />
    </View>
  )
}
