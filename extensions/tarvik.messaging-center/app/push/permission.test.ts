import { dev } from '@app/device/dev'
import type { Result } from '@app/device/permissions'
import { push } from '@app/device/push'
import { requestPushPermissionManually } from './permission'

const asked = { type: expect.stringContaining('REQUEST_PUSH_PERMISSION') }

// Behaves like Android, whose push service reports "denied" until the customer agrees.
beforeEach(() => {
  dev.reset()
  jest.spyOn(push, 'permission').mockResolvedValue('denied')
})

test.each<[string, { before: Result; answer?: Result }, { questions: number; isRegistered?: true; leadsToSettings?: true }]>([
  ['never asked, and agrees', { before: 'denied' }, { questions: 1, isRegistered: true }],
  ['never asked, and refuses', { before: 'denied', answer: 'denied' }, { questions: 1 }],
  [
    'refused for good, as only the question tells',
    { before: 'denied', answer: 'blocked' },
    { questions: 1, leadsToSettings: true },
  ],
  ['refused for good', { before: 'blocked' }, { questions: 0, leadsToSettings: true }],
])('switching on push messages works for a customer who was %s', async (_, { before, answer = 'granted' }, expected) => {
  dev.permissions.set('notifications', before)
  dev.permissions.answer = answer
  const dispatch = jest.fn()
  await requestPushPermissionManually()(dispatch)
  expect(dev.permissions.requested).toHaveLength(expected.questions)
  expect(dispatch.mock.calls).toEqual(expected.isRegistered ? [[expect.objectContaining(asked)]] : [])
  expect(Boolean(dev.alert.shown)).toBe(Boolean(expected.leadsToSettings))
})
