import { dev } from '@app/device/dev'
import { createDeviceUserId, resetDeviceUserId, validateUuid } from './deviceUser'

const id = '3F2504E0-4F89-41D3-9A0C-0305E82C3301'
const entry = (username: string, password: string) =>
  dev.secureStore.entries.set('device_user', JSON.stringify({ username, password }))

test.each([
  ['a UUID is a valid device id', id, true],
  ['a UUID of an unknown version is rejected', id.replace('-41D3', '-61D3'), false],
  ['a UUID of an unknown variant is rejected', id.replace('-9A0C', '-CA0C'), false],
  ['a UUID that consists of zeros is a valid device id', '00000000-0000-0000-0000-000000000000', true],
  ['a missing device id is rejected', undefined, false],
])('%s', (_, value, expected) => expect(validateUuid(value)).toBe(expected))

test("a device id from another client's app is replaced", async () => {
  dev.reset()
  jest.spyOn(console, 'warn').mockImplementation()
  entry('other', id)
  dev.secureStore.fail = true
  expect(await createDeviceUserId()).toBeUndefined()
  dev.secureStore.fail = false
  const [first, second] = await Promise.all([createDeviceUserId(), createDeviceUserId()])
  expect(first).not.toBe(id)
  expect(second).toBe(first)
  expect(JSON.parse(dev.secureStore.entries.get('device_user')!)).toEqual({ username: 'dorva', password: first })
})

test('the next customer on the device gets a new id, even before the app has restarted', async () => {
  dev.reset()
  const former = await createDeviceUserId()
  await resetDeviceUserId()
  expect(dev.secureStore.entries.size).toBe(0)
  expect(await createDeviceUserId()).not.toBe(former)
})
