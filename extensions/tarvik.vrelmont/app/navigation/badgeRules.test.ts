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
  ['an entry that was never visited has none', {}, [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }], []],
  [
    'an entry that changed after the last visit, and its folder',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'none for changes before the last visit',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-01T00:00:00Z' }],
    [],
  ],
  [
    'an entry whose last visit is in the future, since the device clock was wrong',
    { inbox: { timestamp: '2999-01-01T00:00:00.000Z' } },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'an entry that the server reports as changed, without a time',
    { inbox: visited },
    [{ resource: 'messages', changed: true }],
    ['folder', 'inbox'],
  ],
  ['none without changes', { inbox: visited }, [], []],
])('dots on menu entries: %s', (_name, stored, updates, expected) => {
  expect(badges(stored, updates)).toEqual(expected)
})

test('an entry’s state contains the time of its last visit and the ids of all entries below it', () => {
  const items = buildNavigationItems([folder], { inbox: visited } as any, [])
  expect(items.inbox).toMatchObject({ ...visited, parentShortcutId: 'folder', childrens: [] })
  expect(items.folder?.childrens).toEqual(['inbox', 'rewards'])
})
