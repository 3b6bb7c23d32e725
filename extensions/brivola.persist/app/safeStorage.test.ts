import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { getBuildConfig } from '@app/settings'
import { keepSlices } from './persistence'
import { safeStorage } from './safeStorage'

const { getAllKeys, getItem, multiGet, removeItem, setItem } = safeStorage

/** The number of entries that the fake storage can hold. */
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

test("cached server data is deleted if the device's storage is full", async () => {
  keepSlices({ user: slice => slice, places: slice => slice }, ['places'])
  room = 2
  const [user, places] = ['user', 'places'].map(id => `app-${getBuildConfig().appId}:state.${id}`) as [string, string]
  for (const key of [user, places]) await storage.setItem(key, '{}')
  await setItem('voucher', 'paid')
  expect([...dev.storage.entries.keys()]).toEqual([user, 'voucher'])
})

test("a value is stored later if the device's storage is full", async () => {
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

test('a value that is removed while waiting for free storage is never stored', async () => {
  room = 0
  const storing = [setItem('used voucher', 'paid'), setItem('running voucher', 'paid')]
  room = 2
  await Promise.all([removeItem('used voucher'), setItem('running voucher', 'shown')])
  await Promise.all(storing)
  expect([...dev.storage.entries]).toEqual([['running voucher', 'shown']])
})

test("if the device can't read one of several values, the others are still found", async () => {
  room = 2
  for (const key of ['voucher', 'too long']) await setItem(key, 'paid')
  const read = storage.multiGet
  jest
    .spyOn(storage, 'multiGet')
    .mockImplementation(async keys => (keys.includes('too long') ? Promise.reject(new Error()) : read(keys)))
  expect(await multiGet(['too long', 'voucher'])).toEqual([['voucher', 'paid']])
})
