import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ListView, planRows } from './ListView'
import { Text } from './Text'

const items = (count: number, first = 0) => Array.from({ length: count }, (_, index) => ({ id: first + index }))
const renderRow = (item: { id: number }) => <Text>{`row ${item.id}`}</Text>

const draw = (props: object) => <ListView testID="list" emptyView={<Text>nothing here</Text>} renderRow={renderRow} {...props} />
const reachEnd = () => fireEvent(screen.getByTestId('list'), 'endReached')

it('a list requests each next page only once, and none while it is loading or empty', () => {
  const onLoadMore = jest.fn()
  const show = (data: object[], loading = false) => screen.rerender(draw({ data, loading, onLoadMore }))
  render(draw({ data: [], onLoadMore }))
  reachEnd()
  show(items(5), true)
  reachEnd()
  expect(onLoadMore).toHaveBeenCalledTimes(0)

  // The end was reached during loading, so the list requests the next page when loading has ended.
  show(items(5))
  expect(onLoadMore).toHaveBeenCalledTimes(1)
  reachEnd()
  expect(onLoadMore).toHaveBeenCalledTimes(1)

  show(items(5), true)
  show(items(10))
  expect(onLoadMore).toHaveBeenCalledTimes(1)
  reachEnd()
  expect(onLoadMore).toHaveBeenCalledTimes(2)

  // The list now shows another category with the same number of items. Its next page must be requested too.
  show(items(10, 100))
  reachEnd()
  expect(onLoadMore).toHaveBeenCalledTimes(3)
})

it('after a refresh, scrolling to the end loads the next page, even if the items are the same as before', () => {
  const onLoadMore = jest.fn()
  const props = { data: items(5), onLoadMore, onRefresh: jest.fn() }
  render(draw(props))
  reachEnd()
  act(() => screen.getByTestId('list').props.refreshControl.props.onRefresh())
  expect(props.onRefresh).toHaveBeenCalledTimes(1)
  screen.rerender(draw({ ...props, loading: true }))
  expect(screen.getByTestId('list').props.refreshControl.props.refreshing).toBe(true)
  screen.rerender(draw(props))
  expect(onLoadMore).toHaveBeenCalledTimes(1)
  reachEnd()
  expect(onLoadMore).toHaveBeenCalledTimes(2)
})

it("if a next page couldn't be loaded, it is only requested again when the customer scrolls", () => {
  const props = { data: items(5), onLoadMore: jest.fn(), onScrollBeginDrag: jest.fn() }
  const drag = () => fireEvent(screen.getByTestId('list'), 'scrollBeginDrag')
  render(draw(props))
  drag()
  expect(props.onLoadMore).toHaveBeenCalledTimes(0)
  reachEnd()
  screen.rerender(draw({ ...props, loading: true }))
  drag()
  screen.rerender(draw(props))
  reachEnd()
  expect(props.onLoadMore).toHaveBeenCalledTimes(1)
  drag()
  expect(props.onLoadMore).toHaveBeenCalledTimes(2)
  expect(props.onScrollBeginDrag).toHaveBeenCalledTimes(3)
})

it('dragging a list that fits into the window counts as scrolling, although Android reports no drag then', () => {
  const onScrollBeginDrag = jest.fn()
  render(draw({ data: items(5), onScrollBeginDrag }))
  const touch = (type: string, pageY: number) => fireEvent(screen.getByTestId('list'), type, { nativeEvent: { pageY } })
  touch('touchStart', 300)
  touch('touchMove', 295)
  expect(onScrollBeginDrag).toHaveBeenCalledTimes(0)
  touch('touchMove', 270)
  touch('touchMove', 240)
  expect(onScrollBeginDrag).toHaveBeenCalledTimes(1)
})

it('the message for an empty list only appears when nothing is loading', () => {
  render(draw({ data: undefined, loading: true }))
  expect(screen.queryByText('nothing here')).toBeNull()
  screen.rerender(draw({ data: undefined }))
  expect(screen.getByText('nothing here')).toBeTruthy()
})

it('a list loads all pages, even if the screen shows only some of the items', () => {
  const next = jest.fn()
  const show = (count: number, hasMore: boolean) =>
    draw({ list: { items: items(count), status: { isBusy: false, hasMore }, refresh: jest.fn(), next }, data: items(1) })
  render(show(5, true))
  expect(screen.queryByText('row 1')).toBeNull()
  reachEnd()
  screen.rerender(show(10, true))
  reachEnd()
  expect(next).toHaveBeenCalledTimes(2)
  screen.rerender(show(12, false))
  reachEnd()
  expect(next).toHaveBeenCalledTimes(2)
})

const shape = (data: any[], plan: object = {}) => planRows(data, plan).map(row => `${row.kind} ${row.key}`)

describe('planRows', () => {
  const day = (id: string, section?: string) => ({ id, section })
  const getSectionId = (item: any) => item.section
  const days = [day('a', 'Mon'), day('b', 'Mon'), day('c', 'Tue'), day('d', 'Mon')]
  const cases: [string, any[], object, string[]][] = [
    [
      'starts a section whenever the section id changes',
      days,
      { getSectionId },
      ['section section a', 'item a', 'item b', 'section section c', 'item c', 'section section d', 'item d'],
    ],
    [
      'shows the featured item above all sections',
      days.slice(0, 2),
      { getSectionId, hasFeaturedItem: true },
      ['featured a', 'section section b', 'item b'],
    ],
    ['has no featured item if it is empty', [], { hasFeaturedItem: true }, []],
    ['uses the index as key for items without an id', [[day('a')], [day('b')], null], {}, ['item 0', 'item 1', 'item 2']],
    ['gives repeated items different keys', [day('a'), day('b'), day('a')], {}, ['item a', 'item b', 'item a.2']],
  ]
  test.each(cases)('the list %s', (_, data, plan, expected) => expect(shape(data, plan)).toEqual(expected))
})
