import { dev } from '@app/device/dev'
import type { PickedDocument } from '@app/device/document-picker'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { FormGenerator } from './FormGenerator'
import { FormScreen } from './FormScreen'
import { appDidMount, reducer } from './state'

const press = (button: string) => act(async () => void fireEvent.press(screen.getByTestId(button)))

test("a form can't be sent while the phone is still copying the customer's file for it, but other forms can", async () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  const send = jest.fn(answerWith(201))
  const form = { id: 1, form_definition: { sections: [{ fields: [{ key: 'bill', type: 'file' }] }] } }
  serve({ '/forms/1/': send, '/forms/': answerWith(200, [form]) })
  startStore({ 'tarvik.form-builder': { reducer } })
  appDidMount()
  let finishCopy = (_: PickedDocument) => {}
  dev.documentPicker.answer = new Promise(resolve => {
    finishCopy = resolve
  })
  const [report, reportOther] = [jest.fn(), jest.fn()]
  render(
    <Provider store={getStore()}>
      <FormScreen {...({ route: { params: { formId: 1 } } } as any)} />
      <FormGenerator form={{ id: 1 }} onFormChange={report} />
      <FormGenerator form={{ id: 2 }} onFormChange={reportOther} />
    </Provider>,
  )
  await screen.findByTestId('fileInput.add')
  await press('fileInput.add')
  await press('button.submit')
  expect(send).not.toHaveBeenCalled()
  expect(report).toHaveBeenLastCalledWith(undefined)
  expect(reportOther).toHaveBeenLastCalledWith({})

  const file = { uri: 'file:///bill.pdf', name: 'bill.pdf', type: 'application/pdf', size: 1 }
  await act(async () => finishCopy(file))
  expect(report).toHaveBeenLastCalledWith({ bill: [file] })
  await press('button.submit')
  expect(send).toHaveBeenCalledTimes(1)
})
