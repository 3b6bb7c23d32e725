import { leafStyle } from './leafStyle'

const cases: [string, object, object][] = [
  [
    "removes everything that React Native can't draw",
    {
      color: 'red',
      background: 'red',
      container: { flex: 1 },
      placeholderTextColor: 'red',
      width: null,
      height: Number.NaN,
      size: 4,
    },
    { color: 'red' },
  ],
  ['prevents a box with `flex: 0` from growing or shrinking', { flex: 0, width: 3 }, { flexGrow: 0, flexShrink: 0, width: 3 }],
]
test.each(cases)('leafStyle %s', (_, style, expected) => expect(leafStyle(style)).toEqual(expected))

it('leafStyle puts "margin" before "marginLeft", because the last one wins in browsers', () => {
  expect(Object.keys(leafStyle({ marginLeft: 1, marginHorizontal: 2, top: 0, margin: 3 }))).toEqual([
    'margin',
    'marginHorizontal',
    'marginLeft',
    'top',
  ])
})
