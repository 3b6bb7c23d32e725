import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { getBuildConfig } from '@app/settings'
import { keepSlices } from './persistence'
import { safeStorage } from './safeStorage'

const { getAllKeys, getItem, multiGet, removeItem, setItem } = safeStorage

/** How many texts fit. */
let room = 0
beforeEach(() => {
  dev.reset()
  jest.spyOn(console, 'warn').mockImplementation()
  const { entries } = dev.storage
  jest.spyOn(storage, 'setItem').mockImplementation(async (key, text) => {
    if (entries.size >= room && !entries.has(key)) throw new Error('Full')
    entries.set(key, text)
  })
})
afterEach(() => jest.restoreAllMocks())

test('copies of what the server has make room for what must not get lost', async () => {
  keepSlices({ user: slice => slice, places: slice => slice }, ['places'])
  room = 2
  const [user, places] = ['user', 'places'].map(id => `app-${getBuildConfig().appId}:state.${id}`) as [string, string]
  for (const key of [user, places]) await storage.setItem(key, '{}')
  await setItem('voucher', 'paid')
  expect([...dev.storage.entries.keys()]).toEqual([user, 'voucher'])
})

test('what finds no room is there as long as the app runs, and written once there is some', async () => {
  room = 0
  await setItem('voucher', 'paid')
  expect([await getItem('voucher'), await getAllKeys(), await multiGet(['voucher', 'other'])]).toEqual([
    'paid',
    ['voucher'],
    [
      ['other', null],
      ['voucher', 'paid'],
    ],
  ])
  room = 1
  await getAllKeys()
  expect(await storage.getItem('voucher')).toBe('paid')
})

test('an entry that is removed or replaced while room is being made is not written back', async () => {
  room = 0
  const storing = [setItem('used voucher', 'paid'), setItem('running voucher', 'paid')]
  room = 2
  await Promise.all([removeItem('used voucher'), setItem('running voucher', 'shown')])
  await Promise.all(storing)
  expect([...dev.storage.entries]).toEqual([['running voucher', 'shown']])
})
