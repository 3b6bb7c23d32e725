import { BASE_URL } from '@app/settings'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { webPage } from 'tarvik.vrelmont/app/links/webPage'
import { preloadHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { loadTexts } from '../../../test/loadTexts'
import { PromoModal } from './PromoModal'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>

test("the page to which the client links promo codes may get the customer's token, even if it is on the API's host", async () => {
  startStore()
  await preloadHtml()
  const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  const uri = `${BASE_URL}/offer?t={{externalToken}}`
  const record = { bounty: { id: 1, promo_redeem_types: [{ type: 'LINK', uri }] } }
  render(<PromoModal fetchedBounty={record} onFinishPressed={jest.fn()} />, { wrapper })
  // The reward has no codes, only a link.
  expect(screen.queryByTestId('promoCodes.text')).toBeNull()
  fireEvent.press(screen.getByTestId('button.openPromoLink'))
  expect(webPage(open.mock.calls[0]![1]!)).toMatchObject({ address: uri, mayKnowCustomer: true })
})

test.each([
  ["customers can read a promo code if the link to the client's shop doesn't contain it", 'https://shop.example/', 1],
  ['promo codes that are part of the link to the shop are not shown as text', 'https://shop.example/?code={{promoCode}}', 0],
])('%s', (_, uri, count) => {
  startStore()
  const record = { activated_promo_codes: [{ code: 'SAVE10' }], bounty: { id: 1, promo_redeem_types: [{ type: 'LINK', uri }] } }
  render(<PromoModal fetchedBounty={record} onFinishPressed={jest.fn()} />, { wrapper })
  expect(screen.queryAllByText(/SAVE10/)).toHaveLength(count)
})

test.each([
  ['learn if there is none left, even if it would appear as a QR code', '{{customerId}}:{{promoCode}}', 1],
  ['see a QR code with their number if the till needs nothing else', '{{customerId}}', 0],
])('customers who have paid for a promo code %s', (_, promo_code_template_string, remarks) => {
  const store = startStore()
  store.signIn({ customer_id: '77' })
  store.setSettings({ loyalty: { promo_code_template_string } })
  loadTexts()
  const record = { fetched_promo_codes: [], bounty: { id: 1, promo_redeem_types: [{ type: 'QR_CODE' }] } }
  render(<PromoModal fetchedBounty={record} onFinishPressed={jest.fn()} />, { wrapper })
  expect(screen.queryAllByText(/No promotion codes available/)).toHaveLength(remarks)
})

test("new customers without a number can read their promo code, because the till can't use a QR code that lacks the number", () => {
  startStore().setSettings({ loyalty: { promo_code_template_string: '{{customerId}}:{{promoCode}}' } })
  const record = { activated_promo_codes: [{ code: 'SAVE10' }], bounty: { id: 1, promo_redeem_types: [{ type: 'QR_CODE' }] } }
  render(<PromoModal fetchedBounty={record} onFinishPressed={jest.fn()} />, { wrapper })
  expect(screen.getByText(/SAVE10/)).toBeTruthy()
})

test.each(['QR_CODE', 'BARCODE'])('the display is bright while customers show a promo code as a %s', async type => {
  startStore({ 'tarvik.barcode': { Barcode: () => null } })
  dev.brightness.value = 0.3
  const record = { activated_promo_codes: [{ code: 'SAVE10' }], bounty: { id: 1, promo_redeem_types: [{ type }] } }
  render(<PromoModal fetchedBounty={record} onFinishPressed={jest.fn()} />, { wrapper })
  await act(async () => {})
  expect(dev.brightness.value).toBe(0.9)
  screen.unmount()
  await act(async () => {})
  expect(dev.brightness.value).toBe(0.3)
})
