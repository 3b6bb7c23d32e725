import { StyleProvider } from '@app/kit'
import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { registerResources as registerCustomer } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import { getTheme } from 'tarvik.vethora/app/getTheme'
import { fetchNetInfoStatus } from 'tarvik.vrelmont/app/offline/connection'
import { loadTexts } from '../../../test/loadTexts'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { RedeemShippingRewardScreen } from './RedeemShippingRewardScreen'

beforeAll(loadTexts)

const street = (name: string) => ({ street: name, city: 'Wien', city_code: '1010' })

const variations = { variation_groups: [{ key: 'size', options: [{ value: 's', label: 'S' }] }] }

async function openParcel({ is_device_user = false, isOnDevice = false, enableAddressInput = false, needsNumber = false }) {
  const bounty = { id: 105, name: 'Kaffeepaket', shipping: true, is_redeemable: true, variations }
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { is_device_user, address: street('Neugasse') } }
  serve({ '/bounties-list/': answerWith(200, { in_shop: [bounty] }), '/users/profile/': answerWith(200, { data: profile }) })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  registerCustomer()
  store.setSettings({
    auth: { enabled_anonymous_users: isOnDevice, attributes: { street: { editable: true }, street_number: { required: true } } },
    navigation: {
      screens: {
        redeemShippingRewardScreen: {
          props: { enableAddressInput, ...(needsNumber && { requiredAddressFields: ['street', 'street_number'] }) },
        },
      },
    },
  })
  store.signIn({ id: 7, is_device_user, address: street('Ringstraße') })
  await fetchNetInfoStatus()
  await store.dispatch(fetchBounties())
  render(
    <Provider store={getStore()}>
      <QueryClientProvider client={queryClient}>
        <StyleProvider style={getTheme()}>
          <RedeemShippingRewardScreen {...openedWith({ bountyId: 105 })} />
        </StyleProvider>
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

test("while a parcel is being ordered, customers can't change its address and size, but again if that fails", async () => {
  await openParcel({ enableAddressInput: true })
  let refuse = () => {}
  const refused = new Promise<void>(resolve => {
    refuse = resolve
  })
  serve({ '/bounties/redeem/': () => refused.then(answerWith(400, { success: false })) })
  const canChange = () => [
    screen.getByTestId('address.street').props.editable,
    !screen.getByTestId('variation.size').props.accessibilityState.disabled,
  ]
  expect(canChange()).toEqual([true, true])
  await act(async () => fireEvent.press(screen.getByTestId('shipping.redeem')))
  expect(canChange()).toEqual([false, false])
  await act(async () => refuse())
  await waitFor(() => expect(canChange()).toEqual([true, true]))
})

test("customers have to type their house number for a parcel if the client hasn't made it editable in the profile", async () => {
  await openParcel({ needsNumber: true })
  expect(screen.getByText('Please fill out the street number')).toBeVisible()
  expect(screen.getByTestId('shipping.redeem')).toBeDisabled()
  fireEvent.changeText(screen.getByTestId('address.street'), 'Neugasse 5')
  expect(screen.getByTestId('shipping.redeem')).toBeEnabled()
})
