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
  ['a shortcut that was never opened has no badge', {}, [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }], []],
  [
    'a shortcut that changed after the last visit has a badge, and so has its folder',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'a shortcut that changed before the last visit has no badge',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-01T00:00:00Z' }],
    [],
  ],
  [
    'a shortcut that changed has a badge if the device clock was ahead at the last visit',
    { inbox: { timestamp: '2999-01-01T00:00:00.000Z' } },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'a shortcut has a badge if the server reports a change without saying when',
    { inbox: visited },
    [{ resource: 'messages', changed: true }],
    ['folder', 'inbox'],
  ],
  ['a shortcut without changes has no badge', { inbox: visited }, [], []],
])('%s', (_name, stored, updates, expected) => {
  expect(badges(stored, updates)).toEqual(expected)
})

test('the app remembers when a shortcut was last opened, and which shortcuts a folder contains', () => {
  const items = buildNavigationItems([folder], { inbox: visited } as any, [])
  expect(items.inbox).toMatchObject({ ...visited, parentShortcutId: 'folder', childrens: [] })
  expect(items.folder?.childrens).toEqual(['inbox', 'rewards'])
})
