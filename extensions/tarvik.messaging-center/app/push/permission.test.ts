import { dev } from '@app/device/dev'
import type { Result } from '@app/device/permissions'
import { push } from '@app/device/push'
import { storage } from '@app/device/storage'
import type { State } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { startStore } from 'tarvik.auth/test/startStore'
import { getModalQueue } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { requestPushPermission, requestPushPermissionManually } from './permission'

const asked = { type: expect.stringContaining('REQUEST_PUSH_PERMISSION') }

// Behaves like Android, whose push service reports "denied" until the customer agrees.
beforeEach(() => {
  dev.reset()
  jest.spyOn(push, 'permission').mockResolvedValue('denied')
})

test.each<[string, { before: Result; answer?: Result }, { questions: number; isRegistered?: true; leadsToSettings?: true }]>([
  ['a customer who agrees is registered', { before: 'denied' }, { questions: 1, isRegistered: true }],
  ["a customer who refuses isn't registered", { before: 'denied', answer: 'denied' }, { questions: 1 }],
  [
    'if messages turn out to be blocked, the app offers to open the settings',
    { before: 'denied', answer: 'blocked' },
    { questions: 1, leadsToSettings: true },
  ],
  [
    "the app doesn't ask for permission if messages are already blocked",
    { before: 'blocked' },
    { questions: 0, leadsToSettings: true },
  ],
])('switching on push messages: %s', async (_, { before, answer = 'granted' }, expected) => {
  dev.permissions.set('notifications', before)
  dev.permissions.answer = answer
  const dispatch = jest.fn()
  await requestPushPermissionManually()(dispatch)
  expect(dev.permissions.requested).toHaveLength(expected.questions)
  expect(dispatch.mock.calls).toEqual(expected.isRegistered ? [[expect.objectContaining(asked)]] : [])
  expect(Boolean(dev.alert.shown)).toBe(Boolean(expected.leadsToSettings))
})

test("after copying the app's data to a new iPhone, customers who had allowed push messages are asked once more", async () => {
  const settings = {
    'tarvik.auth': { extensionsettings: { firebase: { enable_custom_permission_dialogue: true } } },
    'tarvik.vrelmont': { modalQueue: { queue: [] } },
  }
  const permission = jest.spyOn(push, 'permission')
  async function countDialogs(state: Awaited<ReturnType<typeof push.permission>>) {
    permission.mockResolvedValue(state)
    const dispatch = jest.fn()
    await requestPushPermission()(dispatch, () => settings as unknown as State)
    return dispatch.mock.calls.filter(([action]) => action.type.endsWith('MODAL_QUEUE_ADD')).length
  }
  await storage.setItem('last_push_dialog_timestamp', new Date().toISOString())
  expect(await countDialogs('other')).toBe(0)
  expect(await countDialogs('authorized')).toBe(0)
  expect(await countDialogs('other')).toBe(1)
  await storage.setItem('last_push_dialog_timestamp', new Date().toISOString())
  expect(await countDialogs('other')).toBe(0)
})

test('customers with a device account see the question only once, although the start and the login both ask', async () => {
  const store = startStore()
  store.setSettings({ firebase: { enable_custom_permission_dialogue: true } })
  await Promise.all([store.dispatch(requestPushPermission()), store.dispatch(requestPushPermission())])
  expect(getModalQueue(getStore().getState()).queue).toHaveLength(1)
})
