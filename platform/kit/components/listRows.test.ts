import { planRows } from './listRows'

const shape = (data: any[], plan: object = {}) => planRows(data, plan).map(row => `${row.kind} ${row.key}`)

describe('the rows of a list', () => {
  const day = (id: string, section?: string) => ({ id, section })
  const getSectionId = (item: any) => item.section
  const days = [day('a', 'Mon'), day('b', 'Mon'), day('c', 'Tue'), day('d', 'Mon')]
  const cases: [string, any[], object, string[]][] = [
    [
      'start a section wherever the id changes',
      days,
      { getSectionId },
      ['section section a', 'item a', 'item b', 'section section c', 'item c', 'section section d', 'item d'],
    ],
    [
      'leave the featured item out of the sections',
      days.slice(0, 2),
      { getSectionId, hasFeaturedItem: true },
      ['featured a', 'section section b', 'item b'],
    ],
    ['have no featured item without items', [], { hasFeaturedItem: true }, []],
    [
      'go by the position where there is no id, also for items that are lists',
      [[day('a')], [day('b')], null],
      {},
      ['item 0', 'item 1', 'item 2'],
    ],
    [
      'keep their keys apart when the server sends an item twice',
      [day('a'), day('b'), day('a')],
      {},
      ['item a', 'item b', 'item a.2'],
    ],
  ]
  test.each(cases)('%s', (_, data, plan, expected) => expect(shape(data, plan)).toEqual(expected))
})
