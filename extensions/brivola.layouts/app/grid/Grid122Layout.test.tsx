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
  [0, false, ''],
  [1, false, 'F'],
  [1, true, 'Ft'],
  [2, true, 'Ft / H'],
  [5, false, 'F / H H / H H'],
  [6, true, 'Ft / H H / H H / F'],
  [7, false, 'F / H H / H H / F / H'],
  [8, true, 'Ft / H H / H H / F / H H'],
])('%i items (first one featured: %s) are arranged in the rows "%s"', (count, hasFeaturedItem, expected) => {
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
