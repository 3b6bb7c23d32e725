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
  ['a menu entry that was never opened has no badge', {}, [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }], []],
  [
    'a menu entry that changed after the last visit has a badge, and so has its folder',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'a menu entry has no badge after the customer has seen its changes',
    { inbox: visited },
    [{ resource: 'messages', timestamp: '2026-01-01T00:00:00Z' }],
    [],
  ],
  [
    "a wrong device clock doesn't hide the badge of a changed menu entry",
    { inbox: { timestamp: '2999-01-01T00:00:00.000Z' } },
    [{ resource: 'messages', timestamp: '2026-01-03T00:00:00Z' }],
    ['folder', 'inbox'],
  ],
  [
    'a menu entry has a badge if the server reports a change without saying when',
    { inbox: visited },
    [{ resource: 'messages', changed: true }],
    ['folder', 'inbox'],
  ],
  ['a menu entry without changes has no badge', { inbox: visited }, [], []],
])('%s', (_name, stored, updates, expected) => {
  expect(badges(stored, updates)).toEqual(expected)
})

test('the app remembers when the customer last opened a menu entry', () => {
  const items = buildNavigationItems([folder], { inbox: visited } as any, [])
  expect(items.inbox).toMatchObject({ ...visited, parentShortcutId: 'folder', childrens: [] })
  expect(items.folder?.childrens).toEqual(['inbox', 'rewards'])
})
