import { dev } from '@app/device/dev'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { setLocale } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from '../../test/startStore'
import { stateOf } from '../../test/stateOf'
import { brivola } from '../texts'
import { getDocuments } from './documents'
import { TOSModal, type TOSModalProps } from './TOSModal'

beforeAll(() => {
  jest.useFakeTimers()
  I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
})

const box = 'tosModal.checkbox'
const clientBoxes = (...descriptions: string[]) => ({ tos_checkboxes: descriptions.map(description => ({ description })) })
const dialog = (props: Partial<TOSModalProps>) => (
  <Provider store={getStore()}>
    <TOSModal visible onAccept={jest.fn()} onReject={jest.fn()} {...props} />
  </Provider>
)

test.each<[string, object, string[]]>([
  ['by default, the terms and the privacy policy share one check box', {}, [box]],
  [
    'customers have to tick a box for each document if the client wants two boxes',
    { tos_modal_double_checkbox: true },
    [`${box}.privacyPolicy`, `${box}.terms`],
  ],
  [
    "customers have to tick all of the client's own boxes, whatever the other settings say",
    { ...clientBoxes('<p>A</p>', '', '<p>C</p>'), tos_modal_double_checkbox: true },
    [`${box}.0_checkbox`, `${box}.2_checkbox`],
  ],
  ["the client's check boxes without a text are not shown", clientBoxes('', ''), []],
])('%s', (_, auth, boxes) => {
  dev.reset()
  startStore().setSettings({ auth })
  const onAccept = jest.fn()
  render(dialog({ onAccept }))
  expect(screen.queryAllByRole('switch').map(({ props }) => props.testID)).toEqual(boxes)
  for (const id of boxes) {
    fireEvent.press(screen.getByTestId('tosModal.acceptButton'))
    expect(onAccept).not.toHaveBeenCalled()
    dev.alert.press('OK')
    fireEvent.press(screen.getByTestId(id))
  }
  // If customers decline and open the dialog again, the boxes are still ticked.
  screen.rerender(dialog({ visible: false }))
  screen.rerender(dialog({ onAccept }))
  fireEvent.press(screen.getByTestId('tosModal.acceptButton'))
  expect(onAccept).toHaveBeenCalledTimes(1)
})

test("customers who change their country accept that country's documents, not the check boxes of the former one", () => {
  startStore().setSettings({ auth: clientBoxes('<p>AT</p>') })
  render(dialog({ termsUrl: 'https://de.example' }))
  expect(screen.getAllByRole('switch').map(({ props }) => props.testID)).toEqual([box])
})

test("visitors who change their country while the login is open get that country's check boxes", () => {
  const store = startStore()
  store.setSettings({ auth: clientBoxes('<p>AT</p>') })
  render(dialog({}))
  fireEvent.press(screen.getByRole('switch', { name: 'AT' }))
  act(() => store.setSettings({ auth: clientBoxes('<p>DE</p>') }))
  // The customer is still reading.
  expect(screen.getByRole('switch', { name: 'AT', checked: true })).toBeTruthy()
  screen.rerender(dialog({ visible: false }))
  screen.rerender(dialog({}))
  expect(screen.getByRole('switch', { name: 'DE', checked: false })).toBeTruthy()
})

test.each([
  ['the address of the terms comes from the app settings by default', {}, 'https://app.example'],
  [
    'the address of the terms comes from the login settings if they contain one',
    { terms_file: 'https://auth.example' },
    'https://auth.example',
  ],
  ["an empty URL in the login settings isn't replaced by the app settings", { terms_file: '' }, ''],
  [
    'the URL of the terms comes from the app settings if the login settings contain null',
    { terms_file: null },
    'https://app.example',
  ],
])('%s', (_, auth, terms) => {
  const slice = { appsettings: { terms_of_use_url: 'https://app.example' }, extensionsettings: { auth } }
  expect(getDocuments(stateOf({ 'tarvik.auth': slice })).terms).toBe(terms)
})

test("the addresses of all documents contain the app's language", () => {
  const store = startStore()
  store.dispatch(setLocale('hu'))
  const address = (name: string) => `https://dorva.example/${name}-{{languageCode}}.html`
  store.setSettings({ auth: { terms_file: address('terms'), accessibility_statement_file: address('access') } })
  expect(getDocuments(store.getState(), { privacyPolicy: address('privacy') })).toEqual({
    terms: 'https://dorva.example/terms-hu.html',
    privacyPolicy: 'https://dorva.example/privacy-hu.html',
    accessibility: 'https://dorva.example/access-hu.html',
  })
})
