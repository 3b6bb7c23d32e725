import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { Pressable } from '.'

const pressed: string[] = []
const place = { pageX: 100, pageY: 500 }
let start = 0

/** Renders two buttons. Returns a function that taps one of them. `time` is the time since the first tap. */
function drawButtons() {
  const button = (each: string) => (
    <Pressable onPress={() => pressed.push(each)}>
      <Text>{each}</Text>
    </Pressable>
  )
  render(
    <>
      {button('first')}
      {button('second')}
    </>,
  )
  start += 10_000
  pressed.length = 0
  const from = start
  return (each: string, time: number, more: object) =>
    fireEvent.press(screen.getByText(each), { nativeEvent: { ...more, timestamp: from + time } })
}

test.each<[string, 'first' | 'second', number, object, boolean]>([
  ['the second half of a double tap is ignored if it hits another button', 'second', 200, place, false],
  ['two quick taps at different places press both buttons', 'second', 200, { pageX: 100, pageY: 600 }, true],
  ['a later tap on another button at the same place counts', 'second', 400, place, true],
  ['a button reacts to both taps of a double tap', 'first', 200, place, true],
  [
    'the second half of a double click is ignored if it hits another button',
    'second',
    450,
    { ...place, detail: 2, pointerType: 'mouse' },
    false,
  ],
  ['a quick single click on another button counts', 'second', 200, { ...place, detail: 1, pointerType: 'mouse' }, true],
  ['just after a tap, another button can be pressed with the keyboard', 'second', 50, { pageX: 0, pageY: 0, detail: 0 }, true],
])('%s', (_, name, pause, event, counts) => {
  const tap = drawButtons()
  tap('first', 0, place)
  tap(name, pause, event)
  expect(pressed).toEqual(counts ? ['first', name] : ['first'])
})

test.each<[string, (clicks: number) => object]>([
  ['taps', () => place],
  ['clicks', detail => ({ ...place, detail, pointerType: 'mouse' })],
])('of three quick %s, only the first presses a button', (_, event) => {
  const tap = drawButtons()
  tap('first', 0, event(1))
  tap('second', 200, event(2))
  tap('second', 400, event(3))
  expect(pressed).toEqual(['first'])
  tap('second', 1000, event(1))
  expect(pressed).toEqual(['first', 'second'])
})
