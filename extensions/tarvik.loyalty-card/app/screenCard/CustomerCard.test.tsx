import type { TreeComponentProps, TreeDependency } from '@app/framework'
import { reloadOnChange } from '@app/resources'
import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { refreshProfile, updateProfile } from 'tarvik.auth/app/profile/updateProfile'
import { registerResources as registerAuth } from 'tarvik.auth/app/state/resources'
import { LOYALTY_CARD_SCHEMA, USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { VrelmontCustomerCard } from '../card/VrelmontCustomerCard'
import { reducer, registerResource, selectLoyaltyCard } from '../state'
import { CustomerCard } from './CustomerCard'

jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))

async function openCard() {
  let loaded: Promise<unknown> | undefined
  const componentMounted: TreeComponentProps['componentMounted'] = (_, dependencies) => {
    loaded ??= Promise.resolve(dependencies?.[0]?.func()).catch(() => undefined)
  }
  render(
    <Provider store={getStore()}>
      <CustomerCard componentMounted={componentMounted} />
    </Provider>,
  )
  await act(async () => void (await loaded))
}

const cardWith = (jwt: string) => answerWith(200, { data: { type: LOYALTY_CARD_SCHEMA, id: '1', attributes: { jwt } } })

beforeEach(() => {
  startStore({ 'tarvik.loyalty-card': { reducer } })
  registerResource()
})

test('if new customers have opened their card before they had a number, the app loads it the next time', async () => {
  serve({ '/loyalty_card/': cardWith('') })
  await openCard()
  serve({ '/loyalty_card/': cardWith('signed') })
  await openCard()
  expect(selectLoyaltyCard(getStore().getState()).jwt).toBe('signed')
})

test('customers who change their card number get a new signed card at once', async () => {
  const profile = answerWith(200, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: { customer_id: '2' } } })
  registerAuth()
  serve({ '/loyalty_card/': cardWith('number 1') })
  await openCard()
  serve({ '/loyalty_card/': cardWith('number 2'), '/users/profile/': profile })
  await act(async () => void (await getStore().dispatch(updateProfile({ customer_id: '2' }))))
  await openCard()
  expect(selectLoyaltyCard(getStore().getState()).jwt).toBe('number 2')
})

test('if the number of new customers comes a moment later, an open card is loaded again, but only once', async () => {
  const profile = answerWith(200, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: { customer_id: '2' } } })
  registerAuth()
  serve({ '/users/profile/': profile })
  const store = startStore()
  store.signIn({})
  const reloadCard = jest.fn(() => () => undefined)
  const stop = reloadOnChange('customer', reloadCard)
  await store.dispatch(refreshProfile())
  store.signIn({ customer_id: 2 as unknown as string })
  await store.dispatch(refreshProfile())
  expect(reloadCard).toHaveBeenCalledTimes(1)
  stop()
})

test("the customer's signed card is loaded again after a day, and stays visible if that fails", async () => {
  const fetch = serve({ '/loyalty_card/': cardWith('signed') })
  await openCard()
  await openCard()
  expect(fetch).toHaveBeenCalledTimes(1)

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 25 * 60 * 60 * 1000)
  const failing = serve({ '/loyalty_card/': answerWith(503) })
  await openCard()
  expect(failing).toHaveBeenCalled()
  expect(selectLoyaltyCard(getStore().getState()).jwt).toBe('signed')
})

test.each([
  ['the card', VrelmontCustomerCard],
  ['the simpler card', CustomerCard],
])('%s says that new customers have no number yet, and shows it after they have pulled down the screen', async (_, Card) => {
  registerAuth()
  const store = startStore({ 'tarvik.loyalty-card': { reducer } })
  const definition = { front: { elements: [{ key: 'customer_id', type: 'text' }] } }
  store.setSettings({ 'loyalty-card': { definition, customer_id_format_string: 'AT-{{customer_id}}' } })
  const isOnline = { isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: false }
  store.dispatch(setNetInfoStatus(isOnline))
  store.signIn({})
  const known: TreeDependency[] = []
  const componentMounted: TreeComponentProps['componentMounted'] = (_, dependencies = []) => void known.push(...dependencies)
  render(
    <Provider store={getStore()}>
      <Card width={300} height={500} componentMounted={componentMounted} />
    </Provider>,
  )
  expect(screen.getByTestId('card.error')).toBeTruthy()

  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { customer_id: '40018' } }
  serve({ '/users/profile/': answerWith(200, { data: profile }), '/loyalty_card/': cardWith('') })
  await act(async () => void (await Promise.all(known.map(({ func }) => func()))))
  expect(screen.queryByTestId('card.error')).toBeNull()
  expect(screen.getByText(/40018/)).toBeTruthy()
})
