import { render, screen } from '@testing-library/react-native'
import { mapDataFor122Layout } from './Grid122Layout'
import { FeaturedGridRowItemView, FullGridRowItemView, HalfGridRowItemView } from './gridRowItemViews'

const letters = new Map<unknown, string>([
  [FeaturedGridRowItemView, 'Ft'],
  [FullGridRowItemView, 'F'],
  [HalfGridRowItemView, 'H'],
])
const items = (count: number) => Array.from({ length: count }, (_, id) => ({ id: `${id}`, name: `Film ${id}` }))

test.each([
  ['an empty grid has no rows', 0, false, ''],
  ['a single item fills the row', 1, false, 'F'],
  ['a single featured item fills the row', 1, true, 'Ft'],
  ['the second of two items is half as wide as the first', 2, true, 'Ft / H'],
  ['five items are arranged as 1, 2 and 2', 5, false, 'F / H H / H H'],
  ['six items are arranged as 1, 2, 2 and 1, and only the first one is featured', 6, true, 'Ft / H H / H H / F'],
  ['seven items are arranged as 1, 2, 2, 1 and 1', 7, false, 'F / H H / H H / F / H'],
  ['eight items are arranged as 1, 2, 2, 1 and 2', 8, true, 'Ft / H H / H H / F / H H'],
])('%s', (_, count, hasFeaturedItem, expected) => {
  const rows = mapDataFor122Layout(items(count), { titleResolver: 'name', hasFeaturedItem })
  expect(rows.map(row => row.map(view => letters.get(view.type)).join(' ')).join(' / ')).toBe(expected)
  expect(rows.flat().map(view => view.key)).toEqual(items(count).map(({ id }) => id))
})

test('pressing an item calls `onPress` with its id', () => {
  const onPress = jest.fn()
  const [[view]] = mapDataFor122Layout([{ id: 'huila', name: 'Huila' }], { titleResolver: 'name', onPress })
  render(view!)
  screen.getByTestId('contentGrid.item').props.onClick()
  expect(onPress).toHaveBeenCalledWith('huila')
})
