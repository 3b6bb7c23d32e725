import { BASE_URL } from '@app/settings'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { webPage } from 'tarvik.vrelmont/app/links/webPage'
import { preloadHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { PromoModal } from './PromoModal'

test("the page to which the client links promo codes may get the customer's token, even if it is on the API's host", async () => {
  startStore()
  await preloadHtml()
  const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  const uri = `${BASE_URL}/offer?t={{externalToken}}`
  const record = { bounty: { id: 1, promo_redeem_types: [{ type: 'LINK', uri }] } }
  render(
    <Provider store={getStore()}>
      <PromoModal fetchedBounty={record} onFinishPressed={jest.fn()} />
    </Provider>,
  )
  fireEvent.press(screen.getByTestId('button.openPromoLink'))
  expect(webPage(open.mock.calls[0]![1]!)).toMatchObject({ address: uri, mayKnowCustomer: true })
})
