import { render } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import type { DigitalReceipt } from '../receipts'
import { en } from '../translations/en'
import { DigitalReceiptListItem } from './DigitalReceiptListItem'
import { photoPage } from './receiptFiles'

beforeAll(() => {
  I18n.translations = { en: { tarvik: { invoice: en } } }
  I18n.locale = 'en'
})

const bought = { id: 1, created: '2026-01-02T08:00:00', time_and_date: '2026-01-01T09:30:00', total: 12.5, savings: 1.2 }

test.each<[string, Partial<DigitalReceipt>, object, object, string[]]>([
  ['the time, the amount and the savings', {}, {}, {}, ['01.01.2026', '09:30', '12,50 €', 'Savings 1,20 €']],
  [
    'when it was sent if the time of the purchase is missing',
    { time_and_date: undefined },
    {},
    { showSavings: false },
    ['02.01.2026', '08:00', '12,50 €'],
  ],
  ['dashes if there is no amount', { total: 0, savings: 0 }, {}, {}, ['01.01.2026', '09:30', '--']],
  [
    'that it is being checked',
    { valid: undefined },
    { show_receipt_status: true },
    {},
    ['01.01.2026', '09:30', '12,50 €', 'In Processing'],
  ],
  ['that it is invalid', { valid: false }, { show_receipt_status: true }, {}, ['01.01.2026', '09:30', '12,50 €', 'Invalid']],
])('a receipt in the list shows %s', (_, more, settings, props, expected) => {
  const store = startStore()
  store.setSettings({ receipt: settings })
  const row = render(
    <Provider store={getStore()}>
      <DigitalReceiptListItem item={{ ...bought, ...more }} index={0} {...props} />
    </Provider>,
  )
  const texts = row.getAllByText(/./).map(text => String(text.props.children).replace(/\s/g, ' '))
  expect(texts).toEqual(expected)
})

test("a photo's address can't inject markup into the page", () => {
  expect(photoPage(`https://a.example/"><script>alert('1')</script>`)).toContain(
    'src="https://a.example/&quot;&gt;&lt;script&gt;alert(&#39;1&#39;)&lt;/script&gt;"',
  )
})
