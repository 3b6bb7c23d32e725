import { dev } from '@app/device/dev'
import { request, requestNotifications } from './index.native'

let mockAnswers: ((answer: string) => void)[]

jest.mock('react-native-permissions', () => {
  const ask = () => new Promise(resolve => mockAnswers.push(resolve))
  return { PERMISSIONS: { ANDROID: {}, IOS: {} }, request: ask, requestNotifications: ask }
})

const settle = () => new Promise(resolve => setTimeout(resolve, 0))

beforeEach(() => {
  dev.reset()
  mockAnswers = []
})

test('the customer is only asked for one permission at a time, because Android refuses a second question', async () => {
  const camera = request('camera')
  const messages = requestNotifications([])
  await settle()
  expect(mockAnswers).toHaveLength(1)
  mockAnswers[0]('denied')
  await expect(camera).resolves.toBe('denied')
  await settle()
  mockAnswers[1]('granted')
  await expect(messages).resolves.toBe('granted')
})

test('a question that is never answered only delays the next one until the customer is back in the app', async () => {
  void request('camera')
  void requestNotifications([])
  await settle()
  dev.appState.set('background')
  await settle()
  expect(mockAnswers).toHaveLength(1)
  dev.appState.set('active')
  await settle()
  expect(mockAnswers).toHaveLength(2)
})
