import { buildNavigationItems } from './badgeRules'

const inbox: any = { id: 'inbox', screen: 'tarvik.messaging-center.MessageList' }
const rewards: any = { id: 'rewards', screen: 'tarvik.vostrel.CouponGridScreen' }
const folder: any = { id: 'folder', screen: 'brivola.navigation.List', children: [inbox, rewards] }
const about: any = { id: 'about', screen: 'brivola.about.AboutScreen' }
const visited = { timestamp: '2026-01-02T00:00:00.000Z' }

const badges = (stored: object, updates: any[]) =>
  Object.entries(buildNavigationItems([folder, about], stored as any, updates))
    .filter(([, { hasBadge }]) => hasBadge)
    .map(([id]) => id)
    .sort()

test.each([
  ['seen for the first time', {}, [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }], []],
  [
    'changed after the last visit',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  ['changed before it', { inbox: visited }, [{ resource: 'messages', timestamp: '2026-01-01T00:00:00Z' }], []],
  [
    'visited by a clock that was ahead',
    { inbox: { timestamp: '2999-01-01T00:00:00.000Z' } },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  ['changed whatever the time', { inbox: visited }, [{ resource: 'messages', changed: true }], ['folder', 'inbox']],
  ['without news', { inbox: visited }, [], []],
])('the right menu entries have a dot: %s', (_name, stored, updates, expected) => {
  expect(badges(stored, updates)).toEqual(expected)
})

test('an entry keeps the time of its last visit, and the ids of all entries below it', () => {
  const items = buildNavigationItems([folder], { inbox: visited } as any, [])
  expect(items.inbox).toMatchObject({ ...visited, parentShortcutId: 'folder', childrens: [] })
  expect(items.folder?.childrens).toEqual(['inbox', 'rewards'])
})
