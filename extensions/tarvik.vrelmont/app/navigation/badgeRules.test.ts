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
  ['a shortcut that was never opened has none', {}, [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }], []],
  [
    'a shortcut that changed after the last visit has one, and so has its folder',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'a shortcut that changed before the last visit has none',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-01T00:00:00Z' }],
    [],
  ],
  [
    'a shortcut has one if its last visit is in the future, because the device clock was wrong',
    { inbox: { timestamp: '2999-01-01T00:00:00.000Z' } },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'a shortcut has one if the server reports a change without a time',
    { inbox: visited },
    [{ resource: 'messages', changed: true }],
    ['folder', 'inbox'],
  ],
  ['a shortcut without changes has none', { inbox: visited }, [], []],
])('badges on shortcuts: %s', (_name, stored, updates, expected) => {
  expect(badges(stored, updates)).toEqual(expected)
})

test("a shortcut's state contains the time of its last visit and the ids of its children", () => {
  const items = buildNavigationItems([folder], { inbox: visited } as any, [])
  expect(items.inbox).toMatchObject({ ...visited, parentShortcutId: 'folder', childrens: [] })
  expect(items.folder?.childrens).toEqual(['inbox', 'rewards'])
})
