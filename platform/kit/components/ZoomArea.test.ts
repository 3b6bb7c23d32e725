import { follow, unzoomed } from './ZoomArea'

const at = (...points: [number, number][]) => points.map(([pageX, pageY]) => ({ pageX, pageY }))

test.each([
  ['zooms in as two fingers move apart', unzoomed, at([0, 0], [100, 0]), at([-50, 0], [150, 0]), { scale: 2, x: 0, y: 0 }],
  [
    'zooms in no further than five times',
    { scale: 4, x: 0, y: 0 },
    at([0, 0], [10, 0]),
    at([0, 0], [90, 0]),
    { scale: 5, x: 40, y: 0 },
  ],
  ['moves a zoomed picture with one finger', { scale: 2, x: 5, y: 5 }, at([0, 0]), at([10, 20]), { scale: 2, x: 15, y: 25 }],
  ["doesn't move a picture at normal size", unzoomed, at([0, 0]), at([10, 20]), unzoomed],
  [
    'resets a picture that becomes smaller than the screen',
    { scale: 2, x: 9, y: 9 },
    at([0, 0], [100, 0]),
    at([0, 0], [20, 0]),
    unzoomed,
  ],
])('ZoomArea %s', (_, place, from, to, expected) => expect(follow(place, from, to)).toEqual(expected))
