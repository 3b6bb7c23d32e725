import { dev } from '@app/device/dev'
import type { PickedDocument } from '@app/device/document-picker'
import type { PickAnswer, Picked } from '@app/device/image-picker'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { setAccessToken } from 'tarvik.auth/app/state/actions'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { FormGenerator } from './FormGenerator'
import { FormScreen } from './FormScreen'
import type { FormField } from './form'
import { appDidMount, FORM_SUBMISSIONS_SCHEMA, fetchAppForms, reducer } from './state'
import { en } from './translations/en'

const press = (button: string) => act(async () => void fireEvent.press(screen.getByTestId(button)))
const file = (name: string) => ({ uri: `file:///${name}`, name, type: 'application/pdf', size: 1 })
const formScreen = <FormScreen {...({ route: { params: { formId: 1 } } } as any)} />
const open = async (content: ReactNode) => {
  const { unmount } = render(<Provider store={getStore()}>{content}</Provider>)
  await screen.findByTestId('fileInput.add')
  return unmount
}

/** Lets the phone copy the next file that the customer chooses until the returned function is called. */
function delayCopy() {
  let finish = (_: PickedDocument) => {}
  dev.documentPicker.answer = new Promise(resolve => {
    finish = resolve
  })
  return (name: string) => act(async () => finish(file(name)))
}

/** Chooses a photo. The phone loads it until the returned function is called. */
async function chooseSlowPhoto() {
  let finish = (_: PickAnswer) => {}
  dev.imagePicker.answer = new Promise(resolve => {
    finish = resolve
  })
  await press('imageInput.add')
  await act(async () => dev.actionSheet.choose(1))
  return () => act(async () => finish({ assets: [{ base64: 'AA' } as Picked] }))
}

const fields = [
  { key: 'bill', type: 'file' },
  { key: 'photo', type: 'image' },
]
const form = { id: 1, form_definition: { sections: [{ fields }] } }
const send = jest.fn(answerWith(201))
let app: ReturnType<typeof startStore>
beforeEach(() => {
  dev.reset()
  send.mockClear()
  globalThis.devDevice = { platform: { os: 'android' } }
  serve({ '/forms/1/': send, '/forms/': answerWith(200, [form]) })
  app = startStore({ 'tarvik.form-builder': { reducer } })
  appDidMount()
})

test("a form can't be sent while the phone is still copying the customer's file for it, but other forms can", async () => {
  const finishCopy = delayCopy()
  const [report, reportOther] = [jest.fn(), jest.fn()]
  await open(
    <>
      {formScreen}
      <FormGenerator form={{ id: 1 }} onFormChange={report} />
      <FormGenerator form={{ id: 2 }} onFormChange={reportOther} />
    </>,
  )
  await press('fileInput.add')
  await press('button.submit')
  expect(send).not.toHaveBeenCalled()
  expect(report).toHaveBeenLastCalledWith(undefined)
  expect(reportOther).toHaveBeenLastCalledWith({})

  await finishCopy('bill.pdf')
  expect(report).toHaveBeenLastCalledWith({ bill: [file('bill.pdf')] })
  await press('button.submit')
  expect(send).toHaveBeenCalledTimes(1)
})

test('a form that the customer opens again while it is being sent waits for the response, and then starts empty', async () => {
  dev.documentPicker.answer = file('bill.pdf')
  const leave = await open(formScreen)
  await press('fileInput.add')
  let respond = () => {}
  const response = new Promise<void>(resolve => (respond = resolve))
  send.mockImplementationOnce(async () => {
    await response
    return answerWith(201)()
  })
  await press('button.submit')
  leave()
  render(<Provider store={getStore()}>{formScreen}</Provider>)
  expect(screen.queryByTestId('button.submit')).toBeNull()
  await act(async () => respond())
  await screen.findByTestId('button.submit')
  expect(screen.queryByText('bill.pdf')).toBeNull()
})

test('on a phone to which the app was copied, forms stay empty until the customer signs in, although their profile is stored', async () => {
  const name: FormField = { key: 'name', type: 'text', value_type: 'user', value_key: 'first_name' }
  const definition = { sections: [{ fields: [name, { key: 'bill', type: 'file' } as const] }] }
  const report = jest.fn()
  app.signIn({ first_name: 'Mila' })
  app.dispatch(setAccessToken(''))
  await open(<FormGenerator form={{ id: 1, form_definition: definition }} onFormChange={report} />)
  expect(report).toHaveBeenLastCalledWith({})
  await act(async () => app.dispatch(setAccessToken('token')))
  expect(report).toHaveBeenLastCalledWith({ name: 'Mila' })
})

test('a form that the client has created since the app started can be opened', async () => {
  serve({ '/forms/': answerWith(200, []) })
  await getStore().dispatch(fetchAppForms())
  serve({ '/forms/': answerWith(200, [form]) })
  await open(formScreen)
})

test('each time a form opens, it also lists what the customer has sent from another phone', async () => {
  app.signIn({})
  for (const newest of ['1', '2']) {
    const submissions = { data: [{ type: FORM_SUBMISSIONS_SCHEMA, id: newest, attributes: {} }] }
    serve({ '/submissions/': answerWith(200, submissions), '/forms/': answerWith(200, [form]) })
    const leave = await open(formScreen)
    await screen.findByTestId(`form.submission.${newest}`)
    leave()
  }
})

test.each([
  ['customers are asked to look at their previous submissions', false],
  ["customers aren't asked to look at their previous submissions if the form hides them", true],
])('if a form may have arrived in spite of an error, %s', async (_, isHidden) => {
  I18n.translations = { en: { tarvik: { 'form-builder': en } } }
  I18n.locale = 'en'
  app.signIn({})
  const definition = { ...form.form_definition, hide_form_submission_history: isHidden }
  serve({ '/forms/1/': answerWith(500), '/forms/': answerWith(200, [{ ...form, form_definition: definition }]) })
  await open(formScreen)
  await press('button.submit')
  await waitFor(() => expect(dev.alert.shown?.message).toContain('may have arrived'))
  expect(dev.alert.shown!.message!.includes('previous submissions')).toBe(!isHidden)
})

test('if the server explains why it refuses a form, customers read that', async () => {
  serve({ '/forms/1/': answerWith(400, { code: 'CLOSED', message: 'We are fully booked.' }), '/forms/': answerWith(200, [form]) })
  await open(formScreen)
  await press('button.submit')
  await waitFor(() => expect(dev.alert.shown?.message).toBe('We are fully booked.'))
})

test('if the server refuses an answer, its field says why', async () => {
  serve({ '/forms/1/': answerWith(400, { data: { bill: ['Too old'] } }), '/forms/': answerWith(200, [form]) })
  await open(formScreen)
  await press('button.submit')
  await screen.findByText('Too old')
})

test('a form lists all files when the customer has left it during a copy', async () => {
  const leave = await open(formScreen)
  dev.documentPicker.answer = file('first.pdf')
  await press('fileInput.add')
  const finishCopy = delayCopy()
  await press('fileInput.add')
  leave()
  await open(formScreen)
  await finishCopy('second.pdf')
  expect(screen.getAllByText(/\.pdf$/).map(({ props }) => props.children)).toEqual(['first.pdf', 'second.pdf'])
})

describe('on an iPhone that loads a photo from iCloud', () => {
  beforeEach(() => {
    globalThis.devDevice = { platform: { os: 'ios' } }
  })

  test('a form can only be sent when the photo has arrived', async () => {
    const leave = await open(formScreen)
    await (await chooseSlowPhoto())()
    const finish = await chooseSlowPhoto()
    await press('button.submit')
    expect(send).not.toHaveBeenCalled()
    leave()
    await open(formScreen)
    await finish()
    expect(screen.getAllByTestId(/^imageInput.remove/)).toHaveLength(2)
    await press('button.submit')
    expect(send).toHaveBeenCalledTimes(1)
  })

  test("after five minutes, a form can be sent without the photo, which then doesn't appear in the next form", async () => {
    jest.useFakeTimers()
    await open(formScreen)
    const finish = await chooseSlowPhoto()
    await act(() => jest.advanceTimersByTimeAsync(300_000))
    await press('button.submit')
    expect(send).toHaveBeenCalledTimes(1)
    await finish()
    expect(screen.queryByTestId('imageInput.remove.0')).toBeNull()
    jest.useRealTimers()
  })
})
