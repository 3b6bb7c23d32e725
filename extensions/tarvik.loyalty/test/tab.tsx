import { dev } from '@app/device/dev'
import '@app/device/alert'
import { loaded, queryClient } from '@app/resources'
import { NavigationContext } from '@react-navigation/native'
import { QueryClientProvider } from '@tanstack/react-query'
import { render } from '@testing-library/react-native'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import type { ComponentProps } from 'react'
import { Provider } from 'react-redux'
import { APP_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { openedWith } from 'tarvik.auth/test/showScreen'
import { startStore } from 'tarvik.auth/test/startStore'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import type { Id } from '../app/records'
import { settleLostRedemptions } from '../app/rewards/redemption/deliver'
import RedeemInShopScreen from '../app/rewards/shop/RedeemInShopScreen'
import { VoucherBars } from '../app/rewards/voucher/VoucherBars'
import { reducer } from '../app/state/reducer'
import { fetchBounties } from '../app/state/requests'
import { registerResources } from '../app/state/resources'
import { loadTexts } from './loadTexts'

type Screen = ComponentProps<typeof NavigationContext.Provider>['value']

/**
 * Starts the app in a fake browser tab. It has two screens: the home screen with the vouchers, and on top of it the screen that
 * redeems a reward. For another tab, load this module again, because each tab needs its own copy of the app's modules.
 */
export function startTab(customer: Id, bountyId: Id, voucherSeconds: number) {
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  loadTexts()
  store.signIn({ id: customer })
  store.setSettings({ loyalty: { redeem_voucher_later: true } })
  const setVoucherSeconds = (bounty_redeem_countdown_seconds: number) =>
    store.dispatch(loaded(APP_SETTINGS_SCHEMA, { client_name: 'Dorva', bounty_redeem_countdown_seconds }))
  setVoucherSeconds(voucherSeconds)
  store.dispatch(setNetInfoStatus({ isInternetAvailable: true } as Parameters<typeof setNetInfoStatus>[0]))

  let isPageOpen = false
  const listeners = new Set<{ event: string; tell: () => void }>()
  const home = {
    isFocused: () => !isPageOpen,
    addListener(event: string, tell: () => void) {
      const listener = { event, tell }
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  } as unknown as Screen
  const page = openedWith({ bountyId })
  const navigation = {
    ...page.navigation,
    isFocused: () => true,
    getState: () => undefined,
  } as unknown as ScreenProps['navigation']
  const draw = () => (
    <Provider store={getStore()}>
      <QueryClientProvider client={queryClient}>
        <NavigationContext.Provider value={home}>
          <VoucherBars />
        </NavigationContext.Provider>
        {isPageOpen && (
          <NavigationContext.Provider value={navigation as unknown as Screen}>
            <RedeemInShopScreen {...page} navigation={navigation} />
          </NavigationContext.Provider>
        )}
      </QueryClientProvider>
    </Provider>
  )
  const view = render(draw())
  return {
    dev,
    view,
    setVoucherSeconds,
    showPage(isOpen: boolean) {
      if (isPageOpen === isOpen) return
      isPageOpen = isOpen
      view.rerender(draw())
      for (const { event, tell } of listeners) if (event === (isOpen ? 'blur' : 'focus')) tell()
    },
    async loadRewards() {
      await store.dispatch(fetchBounties()).catch(() => undefined)
      await store.dispatch(settleLostRedemptions)
    },
  }
}
