import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { registerResources as registerCustomer } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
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

const street = (name: string) => ({ street: name, city: 'Wien', city_code: '1010' })

async function openParcel({ is_device_user = false, isOnDevice = false, enableAddressInput = false }) {
  const bounty = { id: 105, name: 'Kaffeepaket', shipping: true }
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { is_device_user, address: street('Neugasse') } }
  serve({ '/bounties-list/': answerWith(200, { in_shop: [bounty] }), '/users/profile/': answerWith(200, { data: profile }) })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  registerCustomer()
  store.setSettings({
    auth: { enabled_anonymous_users: isOnDevice },
    navigation: { screens: { redeemShippingRewardScreen: { props: { enableAddressInput } } } },
  })
  store.signIn({ id: 7, is_device_user, address: street('Ringstraße') })
  await fetchNetInfoStatus()
  await store.dispatch(fetchBounties())
  render(
    <Provider store={getStore()}>
      <QueryClientProvider client={queryClient}>
        <RedeemShippingRewardScreen {...openedWith({ bountyId: 105 })} />
      </QueryClientProvider>
    </Provider>,
  )
  await act(async () => {})
}

test.each([
  ['the address in their profile', false, false, 'address.profile'],
  ['the address in their profile, even if they have not registered', true, false, 'address.profile'],
  ['an address that they can type here, if their profile is only on the device', true, true, 'address.street'],
])('customers get their parcel at %s', async (_, is_device_user, isOnDevice, shown) => {
  await openParcel({ is_device_user, isOnDevice })
  expect(screen.getByTestId(shown)).toBeVisible()
})

test("if customers have moved, and changed their address on the client's website, the parcel is sent there", async () => {
  await openParcel({ enableAddressInput: true })
  expect(await screen.findByDisplayValue('Neugasse')).toBeVisible()
})
