import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import { fetchNetInfoStatus } from 'tarvik.vrelmont/app/offline/connection'
import { loadTexts } from '../../../test/loadTexts'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { RedeemShippingRewardScreen } from './RedeemShippingRewardScreen'

beforeAll(loadTexts)

test.each([
  ['the address in their profile', false, false, 'address.profile'],
  ['the address in their profile, even if they have not registered', true, false, 'address.profile'],
  ['an address that they can type here, if their profile is only on the device', true, true, 'address.street'],
])('customers get their parcel at %s', async (_, is_device_user, isOnDevice, shown) => {
  const bounty = { id: 105, name: 'Kaffeepaket', shipping: true }
  serve({ '/bounties-list/': answerWith(200, { in_shop: [bounty] }) })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  store.setSettings({
    auth: { enabled_anonymous_users: isOnDevice },
    navigation: { screens: { redeemShippingRewardScreen: { props: { enableAddressInput: false } } } },
  })
  store.signIn({ id: 7, is_device_user, address: { street: 'Ringstraße', city: 'Wien', city_code: '1010' } })
  await fetchNetInfoStatus()
  await store.dispatch(fetchBounties())
  render(
    <Provider store={getStore()}>
      <QueryClientProvider client={queryClient}>
        <RedeemShippingRewardScreen {...openedWith({ bountyId: 105 })} />
      </QueryClientProvider>
    </Provider>,
  )
  expect(screen.getByTestId(shown)).toBeVisible()
})
