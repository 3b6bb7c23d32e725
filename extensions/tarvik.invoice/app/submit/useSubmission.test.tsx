import { dev } from '@app/device/dev'
import { act, renderHook } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, neverAnswer, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from '../state'
import { en } from '../translations/en'
import { appDidFinishLaunching } from './lostReceipt'
import { useSubmission } from './useSubmission'

const mockFinish = jest.fn()
jest.mock('../leaveReceipt', () => ({ useLeaveReceipt: () => ({ finish: mockFinish }) }))

beforeAll(() => {
  I18n.translations = { en: { tarvik: { invoice: en } } }
  I18n.locale = 'en'
})

const renderSubmission = (params: object, onSent = () => undefined) => {
  startStore({ 'tarvik.invoice': { reducer } })
  const data = { uri: 'file:///receipt.jpg', base64: 'AAAA' }
  return renderHook(() => useSubmission({ data, userMessage: '', onSent, ...params }), {
    wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider>,
  })
}

const fiscal = { rawRksvBon: 'R1' }
const limit = 'RECEIPT_THROTTLE_LIMIT_REACHED'
const thanks = en.receiptUploadSuccessDialogText
const [unexpected, outdated] = [en.errorMessages.unexpectedErrorText, en.errorMessages.rksvExpiredText]
const maybe = (text: string) => `${unexpected}\n\n${text}`
const actions = { a: { x: { message: 'one' }, y: { message: 'two' } } }

test.each<[string, object, [number, unknown?], string, boolean]>([
  ['when the server has accepted a receipt, the customer is thanked', {}, [201], thanks, true],
  [
    'when the server has accepted a receipt without sending JSON, the customer is thanked, too',
    {},
    [201, 'Created'],
    thanks,
    true,
  ],
  ["when the server's response contains messages, the customer sees them", {}, [201, { actions }], 'two\n\none', true],
  [
    'when the server responds with status 200 and an empty list of messages, the customer is thanked',
    {},
    [200, { actions: { messages: [] } }],
    thanks,
    true,
  ],
  ['when the server responds with status 200 instead of 201, the customer sees an error', {}, [200], unexpected, true],
  [
    'when the server fails, the customer reads that the receipt may have been sent, and can try again',
    {},
    [500],
    maybe(en.maybeUploadedText),
    false,
  ],
  [
    'customers who have sent too many receipts read when they can send the next one',
    {},
    [400, { code: limit, wait: 90_061 }],
    'The limit of uploaded receipts was reached. Next upload possible in 1 day and 01:01:01 hours.',
    false,
  ],
  [
    'a refusal with status 200 also says when the next receipt can be sent',
    {},
    [200, { code: limit, wait: 3600 }],
    'The limit of uploaded receipts was reached. Next upload possible in 01:00:00 hours.',
    false,
  ],
  [
    'when the server refuses a scanned receipt, the customer reads the reason',
    fiscal,
    [400, { success: false, code: 'RKSV_EXPIRED' }],
    outdated,
    true,
  ],
  [
    'when the response to a scanned receipt is unreadable, the customer can try again',
    fiscal,
    [502, '<html>'],
    unexpected,
    false,
  ],
  [
    'when the receipt archive fails, the customer reads that the photo may have been stored, and can try again',
    { isReceiptArchive: true },
    [500, {}],
    maybe(en.maybeArchivedText),
    false,
  ],
])('%s', async (_, params, [status, body], message, isOver) => {
  jest.useFakeTimers()
  mockFinish.mockClear()
  dev.reset()
  jest.spyOn(console, 'warn').mockImplementation(() => undefined)
  serve({ receipt: answerWith(status, body), rksv: answerWith(status, body) })
  const onSent = jest.fn()
  const { result } = renderSubmission(params, onSent)
  await act(async () => {
    result.current.submit()
    await jest.advanceTimersByTimeAsync(2000)
  })
  expect(dev.alert.shown?.message).toBe(message)
  act(() => dev.alert.press(dev.alert.shown!.buttons[0]!.text))
  expect(mockFinish).toHaveBeenCalledTimes(isOver ? 1 : 0)
  expect(result.current.isBusy).toBe(isOver)
  expect(onSent).toHaveBeenCalledTimes(isOver && params !== fiscal ? 1 : 0)
  jest.useRealTimers()
})

test('on iPhones, a receipt whose response was lost can only be sent again once the customer has read that', async () => {
  jest.useFakeTimers()
  globalThis.devDevice = { platform: { os: 'ios' } }
  dev.reset()
  serve({ rksv: answerWith(502) })
  const { result } = renderSubmission(fiscal)
  act(() => result.current.submit())
  while (result.current.isBusy) await act(async () => void (await jest.advanceTimersByTimeAsync(100)))
  expect(dev.alert.shown?.buttons).toHaveLength(2)
  globalThis.devDevice = {}
  jest.useRealTimers()
})

test('if the phone closes the app while it sends a receipt, the next start asks the customer to check it, but only once', async () => {
  async function messageAtStart() {
    dev.reset()
    await appDidFinishLaunching()
    return dev.alert.shown?.message
  }
  const submission = renderSubmission({}).result
  const submit = () => act(async () => submission.current.submit())
  serve({ receipt: answerWith(400) })
  await submit()
  expect(await messageAtStart()).toBeUndefined()
  serve({ receipt: neverAnswer })
  await submit()
  expect(await messageAtStart()).toBe(en.unconfirmedReceiptText)
  expect(await messageAtStart()).toBeUndefined()
})
