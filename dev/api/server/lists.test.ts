import { chooseRows } from './lists'

const rows = [
  {
    id: 1,
    name: 'Melange',
    needed_points: 100,
    category: 'Kaffee',
    shop: { id: 2 },
    is_favourite: true,
    startTime: '2026-03-02T08:00:00Z',
  },
  {
    id: 2,
    name: 'Torte',
    needed_points: 250,
    category: 'Süßes',
    shop: null,
    is_favourite: false,
    startTime: '2026-03-01T08:00:00Z',
  },
  { id: 3, name: 'Eiskaffee', needed_points: 40, category: 'Kaffee', shop: { id: 1 }, is_favourite: false },
]

const chosen = (query: Record<string, string>, pageSize?: number) => chooseRows(rows, new URLSearchParams(query), pageSize)
const idsOf = (query: Record<string, string>) => chosen(query).page.map(row => row.id)

test.each<[string, object, number[]]>([
  ['a filter with several categories returns rows that have one of them', { category: ['Kaffee', 'Tee'] }, [1, 3]],
  ['rewards can be filtered by `bounty.category`', { 'bounty.category': ['Süßes'] }, [2]],
  ['a filter with a minimum and a maximum returns what is between them', { needed_points: { min: 50, max: 120 } }, [1]],
  ['a filter with two numbers returns what is between them', { needed_points: [40, 120] }, [1, 3]],
  ['a filter with two ids returns exactly these rows', { id: [1, 3] }, [1, 3]],
  ["a filter by shop returns the shop's rows", { shop: [2] }, [1]],
  ['a filter by favourites leaves out all other rows', { 'receipt.favourite': true }, [1]],
  ['a filter by name also finds parts of names, and ignores capitals', { name: 'KAFFEE' }, [3]],
  ['a filter with an earliest date leaves out earlier events', { startTime: { min: '2026-03-02' } }, [1]],
  ['unknown and empty filters are ignored', { unknown: 'x', category: [], name: '' }, [1, 2, 3]],
])('%s', (_, filter, ids) => {
  expect(idsOf({ filter: JSON.stringify(filter) })).toEqual(ids)
})

test('lists can be sorted in both directions, and missing values count as the lowest', () => {
  expect(idsOf({ ordering: '-needed_points' })).toEqual([2, 1, 3])
  expect(idsOf({ sort: 'startTime' })).toEqual([3, 2, 1])
})

test('each page links to the next and previous one', () => {
  expect(chosen({ 'page[limit]': '2' })).toMatchObject({ count: 3, next: 2, previous: undefined })
  expect(chosen({ limit: '2', 'page[offset]': '2' })).toMatchObject({ page: [{ id: 3 }], next: undefined, previous: 0 })
  expect(chosen({}, 1)).toMatchObject({ page: [{ id: 1 }], next: 1 })
  expect(chosen({ 'filter[id]': '2,3' }, 1).page).toHaveLength(2)
})
