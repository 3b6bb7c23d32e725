import { storage } from '@app/device/storage'
import { act, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { invalidateCustomerData } from 'tarvik.auth/app/session/customerData'
import { answerWith, late, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../../test/loadTexts'
import { reducer } from '../../state/reducer'
import { registerResources } from '../../state/resources'
import PromoCodeListScreen from './PromoCodeListScreen'

const wait = (seconds: number) => act(async () => void (await jest.advanceTimersByTimeAsync(seconds * 1000)))
const codeFor = (name: string) => ({ id: name, bounty: { id: name, name }, activated_promo_codes: [{ code: 'SAVE10' }] })

const open = () =>
  render(<PromoCodeListScreen {...({ route: {} } as any)} />, {
    wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider>,
  })

/** Returns to the app. The server then takes 5 s to send these codes. */
async function returnToCodes(...names: string[]) {
  serve({ '/activated-promo-bounties/': late(answerWith(200, names.map(codeFor))), '/promo-bounties/': answerWith(200, []) })
  await act(async () => {
    dev.appState.set('background')
    dev.appState.set('active')
  })
  await wait(1)
}

test('customers who open their promo codes again see new ones, and can use the others while these load', async () => {
  jest.useFakeTimers()
  loadTexts()
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  serve({ '/promo-bounties/': answerWith(200, []), '/activated-promo-bounties/': answerWith(200, []) })
  const first = open()
  await wait(1)
  expect(screen.getByText(/do not have any promotion codes/)).toBeTruthy()

  await returnToCodes('Cake')
  await wait(5)
  expect(screen.getByText('Cake')).toBeTruthy()

  await returnToCodes('Coffee')
  expect(screen.getByText('Cake')).toBeTruthy()
  await wait(5)
  expect(screen.queryByText('Cake')).toBeNull()
  expect(screen.getByText('Coffee')).toBeTruthy()

  first.unmount()
  const second = open()
  await wait(1)
  expect(screen.getByText('Coffee')).toBeTruthy()
  second.unmount()

  // Another customer signs in, and the server fails.
  getStore().dispatch(invalidateCustomerData(true) as any)
  serve({ '/promo-bounties/': answerWith(500), '/activated-promo-bounties/': late(answerWith(500)) })
  open()
  expect(screen.queryByText('Coffee')).toBeNull()
  await wait(6)
  expect(screen.queryByText('Coffee')).toBeNull()
  expect(screen.getByTestId('promoCodes.error')).toBeTruthy()
})

test('customers who look for a running voucher among their promo codes find it there', async () => {
  jest.useFakeTimers()
  loadTexts()
  startStore({ 'tarvik.loyalty': { reducer } }).signIn({ id: '7' })
  registerResources()
  serve({ '/promo-bounties/': answerWith(200, []), '/activated-promo-bounties/': answerWith(200, []) })
  const voucher = { time: Date.now(), isPaid: true, bounty: { id: 5, name: 'Melange' }, chosen: {}, used: 0 }
  await storage.setItem('redeeming:5:1', JSON.stringify(voucher))
  open()
  await wait(1)
  expect(screen.getByText('Melange')).toBeTruthy()
})
