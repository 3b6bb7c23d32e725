import { Button, Image, Text, Title, View } from '@app/kit'
import type { ComponentType } from 'react'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import * as Native from 'react-native'

const COUNT = 1000
export const picture = { uri: 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==' }
const press = () => {}

interface RowProps {
  number: number
  round: number
}

const KitRow = ({ number, round }: RowProps) => (
  <View styleName="horizontal v-center">
    <Image styleName="small" source={picture} />
    <Title>{`Reward ${number}`}</Title>
    <Text>{`Round ${round}`}</Text>
    <Button onPress={press}>Redeem</Button>
  </View>
)

const styles = Native.StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: 65, height: 65 },
  title: { fontSize: 20, lineHeight: 24, color: '#222222' },
  text: { fontSize: 15, lineHeight: 18, color: '#666666' },
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: 10 },
})

const PlainRow = ({ number, round }: RowProps) => (
  <Native.View style={styles.row}>
    <Native.Image style={styles.picture} source={picture} />
    <Native.Text style={styles.title}>{`Reward ${number}`}</Native.Text>
    <Native.Text style={styles.text}>{`Round ${round}`}</Native.Text>
    <Native.TouchableOpacity accessibilityRole="button" onPress={press} style={styles.button}>
      <Native.Text style={styles.text}>Redeem</Native.Text>
    </Native.TouchableOpacity>
  </Native.View>
)

const rows: Record<string, ComponentType<RowProps>> = { kit: KitRow, plain: PlainRow }
const numbers = Array.from({ length: COUNT }, (_, number) => number)

/** Renders a list of rows, then renders it again with a new text in every row. */
export function drawRows(kind: 'kit' | 'plain') {
  const Row = rows[kind]
  const box = document.body.appendChild(document.createElement('div'))
  const root = createRoot(box)
  const draw = (round: number) => {
    const start = performance.now()
    flushSync(() => root.render(numbers.map(number => <Row key={number} number={number} round={round} />)))
    return performance.now() - start
  }
  const times = { draw: draw(1), redraw: draw(2) }
  root.unmount()
  box.remove()
  return times
}
