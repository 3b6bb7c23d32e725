import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { AsyncStorageUtils } from './AsyncStorageUtils'

const { getItem, getCachedItem, preloadCache, removeItem, setItem } = AsyncStorageUtils

beforeEach(() => {
  dev.reset()
  jest.spyOn(console, 'warn').mockImplementation()
  jest.spyOn(console, 'debug').mockImplementation()
})
afterEach(() => jest.restoreAllMocks())

test('a slow read never restores a value that was overwritten meanwhile', async () => {
  await storage.setItem('slow', '"old"')
  let answer = (_: string) => {}
  jest.spyOn(storage, 'getItem').mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  const writing = setItem('slow', 'new')
  const reading = getItem('slow')
  await writing
  answer('"old"')
  expect(await reading).toBe('new')
  expect(getCachedItem('slow')).toBe('new')
})

test('preloaded keys can be read without waiting, even if they are missing or contain plain text', async () => {
  await storage.setItem('current_country', '{"cca2":"AT"}')
  await storage.setItem('CUSTOM_CLIENT_ID', 'no json')
  expect(getCachedItem('current_country', {})).toEqual({})
  expect(await preloadCache()).toBe(true)
  const read = jest.spyOn(storage, 'getItem')
  expect(getCachedItem('current_country')).toEqual({ cca2: 'AT' })
  expect(getCachedItem('CUSTOM_CLIENT_ID')).toBe('no json')
  expect(await getItem('USER_DATA', 'nobody')).toBe('nobody')
  expect(read).not.toHaveBeenCalled()
})

test("if a value can't be written or removed, the old one stays", async () => {
  await setItem('flag', false)
  expect(await getItem('flag', true)).toBe(false)
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('full'))
  expect(await setItem('flag', true)).toBe(false)
  jest.spyOn(storage, 'removeItem').mockRejectedValueOnce(new Error('busy'))
  expect(await removeItem('flag')).toBe(false)
  expect(getCachedItem('flag', true)).toBe(false)
})

test("if a stored value can't be read, the default is used", async () => {
  await storage.setItem('broken', 'no json')
  expect(await getItem('broken', 1)).toBe(1)
})
