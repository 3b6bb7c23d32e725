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
  [320, 0.85],
  [360, 0.96],
  [375, 1],
  [414, 1.1],
  [768, 2.05],
])('items in a folder %i px wide are scaled by %d', (width, expected) => {
  expect(calculateSizeRatio(width, referenceSize.width)).toBe(expected)
})

test('scaling a style leaves fractions unchanged and rounds the line height', () => {
  const style = { width: 24, lineHeight: 20, fontSize: 14.3, color: 'red', inner: { width: 24 } }
  expect(createScale(1.1)(style)).toEqual({ ...style, width: 26.4, lineHeight: 22 })
  expect(createScale(0.85)({ lineHeight: 15 })).toEqual({ lineHeight: 13 })
})

test('getResizeRatio never returns more than 1', () => {
  const ratios = [
    { width: 320, height: 568 },
    { width: 414, height: 896 },
  ].map(size => getResizeRatio(size, referenceSize))
  expect(ratios).toEqual([0.85, 1])
})

const sizes = (count: number, settings: object) =>
  groupIntoPages(Array.from({ length: count }), settings).map(rows => rows.map(row => row.length))

test.each([
  [10, { cols: 3, rows: 3, scrolling: 'paged' }, [[3, 3, 3], [1]]],
  [9, { cols: 3, rows: 3, scrolling: 'paged' }, [[3, 3, 3]]],
  [10, { cols: 3, rows: 3 }, [[3, 3, 3, 1]]],
  [4, {}, [[3, 1]]],
  [5, { cols: 0, rows: 1, scrolling: 'paged' }, [[3], [2]]],
])('%i icons with the settings %j are arranged in pages with rows of %j icons', (count, settings, expected) => {
  expect(sizes(count, settings)).toEqual(expected)
})

test.each([
  ['bottomCenter', 'center-alignment'],
  ['middleLeft', 'left-alignment'],
  ['topRight', 'right-alignment'],
])('with the gridAlignment "%s", the rows of a grid have the style name "%s"', (gridAlignment, expected) => {
  expect(rowStyleName({ gridAlignment })).toBe(expected)
})

test('groups keep their order, and entries without a group are left out', () => {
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
