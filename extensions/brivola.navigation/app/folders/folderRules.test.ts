import { shortcut } from '../../test/openNavigation'
import {
  calculateSizeRatio,
  createScale,
  getResizeRatio,
  groupChildren,
  groupIntoPages,
  referenceSize,
  rowStyleName,
} from './folderRules'

test.each([
  ['smaller than normal on a screen 320 px wide', 320, 0.85],
  ['smaller than normal on a screen 360 px wide', 360, 0.96],
  ['in their normal size on a screen 375 px wide', 375, 1],
  ['larger than normal on a screen 414 px wide', 414, 1.1],
  ['larger than normal on a screen 768 px wide', 768, 2.05],
])('items in a folder are drawn %s', (_, width, expected) => {
  expect(calculateSizeRatio(width, referenceSize.width)).toBe(expected)
})

test('scaling a style rounds the line height to a whole number', () => {
  const style = { width: 24, lineHeight: 20, fontSize: 14.3, color: 'red', inner: { width: 24 } }
  expect(createScale(1.1)(style)).toEqual({ ...style, width: 26.4, lineHeight: 22 })
  expect(createScale(0.85)({ lineHeight: 15 })).toEqual({ lineHeight: 13 })
})

test('getResizeRatio shrinks folders for small screens, but never enlarges them', () => {
  const ratios = [
    { width: 320, height: 568 },
    { width: 414, height: 896 },
  ].map(size => getResizeRatio(size, referenceSize))
  expect(ratios).toEqual([0.85, 1])
})

const sizes = (count: number, settings: object) =>
  groupIntoPages(Array.from({ length: count }), settings).map(rows => rows.map(row => row.length))

test.each([
  [
    'with pages of 3 × 3 icons, the tenth icon is on the second page',
    10,
    { cols: 3, rows: 3, scrolling: 'paged' },
    [[3, 3, 3], [1]],
  ],
  ['with pages of 3 × 3 icons, nine icons fill one page', 9, { cols: 3, rows: 3, scrolling: 'paged' }, [[3, 3, 3]]],
  ['a folder without pages has as many rows as it needs', 10, { cols: 3, rows: 3 }, [[3, 3, 3, 1]]],
  ['by default, a row has three icons', 4, {}, [[3, 1]]],
  [
    'a row has three icons if the number of columns in the settings is 0',
    5,
    { cols: 0, rows: 1, scrolling: 'paged' },
    [[3], [2]],
  ],
])('%s', (_, count, settings, expected) => {
  expect(sizes(count, settings)).toEqual(expected)
})

test.each([
  ['centred', 'bottomCenter', 'center-alignment'],
  ['on the left', 'middleLeft', 'left-alignment'],
  ['on the right', 'topRight', 'right-alignment'],
])('the icons of a grid can be %s', (_, gridAlignment, expected) => {
  expect(rowStyleName({ gridAlignment })).toBe(expected)
})

test('a grouped menu leaves out entries that belong to no group', () => {
  const groups = [
    { id: 'b', title: 'B' },
    { id: 'a', title: 'A' },
    { id: 'c', title: 'C' },
    { id: 7, title: 'D' },
  ]
  const children = [{ groupId: 'a' }, undefined, {}, { groupId: 'b' }, { groupId: 'a' }, { groupId: '7' }, { groupId: 'x' }]
  const folder = shortcut('a.b.Folder', {
    settings: { groups },
    children: children.map((settings, index) => shortcut(`a.b.${index}`, { settings })),
  })
  expect(groupChildren(folder).map(group => [group.id, ...group.children.map(({ title }) => title)])).toEqual([
    ['b', '3'],
    ['a', '0', '4'],
    ['c'],
    [7, '5'],
  ])
  expect(groupChildren({ ...folder, settings: {} })).toEqual([{ id: '', title: '', children: folder.children }])
})
