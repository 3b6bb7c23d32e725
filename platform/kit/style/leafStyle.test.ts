import { leafStyle } from './leafStyle'

const cases: [string, object, object][] = [
  [
    'drops parts, control values, cleared values and what is no number',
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
  ['makes an inflexible box as large as its content', { flex: 0, width: 3 }, { flexGrow: 0, flexShrink: 0, width: 3 }],
]
test.each(cases)('%s', (_, style, expected) => expect(leafStyle(style)).toEqual(expected))

it('puts general properties before special ones, which the browser would otherwise overrule', () => {
  expect(Object.keys(leafStyle({ marginLeft: 1, marginHorizontal: 2, top: 0, margin: 3 }))).toEqual([
    'margin',
    'marginHorizontal',
    'marginLeft',
    'top',
  ])
})
