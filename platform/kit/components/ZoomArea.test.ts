import { follow, unzoomed } from './ZoomArea'

const at = (...points: [number, number][]) => points.map(([pageX, pageY]) => ({ pageX, pageY }))

test.each([
  ['enlarges as far as two fingers part', unzoomed, at([0, 0], [100, 0]), at([-50, 0], [150, 0]), { scale: 2, x: 0, y: 0 }],
  ['stops at five times', { scale: 4, x: 0, y: 0 }, at([0, 0], [10, 0]), at([0, 0], [90, 0]), { scale: 5, x: 40, y: 0 }],
  ['moves an enlarged picture with one finger', { scale: 2, x: 5, y: 5 }, at([0, 0]), at([10, 20]), { scale: 2, x: 15, y: 25 }],
  ['leaves a picture of normal size in its place', unzoomed, at([0, 0]), at([10, 20]), unzoomed],
  [
    'puts it back when it gets smaller than the screen',
    { scale: 2, x: 9, y: 9 },
    at([0, 0], [100, 0]),
    at([0, 0], [20, 0]),
    unzoomed,
  ],
])('%s', (_, place, from, to, expected) => expect(follow(place, from, to)).toEqual(expected))
