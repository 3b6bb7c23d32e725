import { dev } from '@app/device/dev'
import { waitFor } from '@testing-library/react-native'
import { getUser } from 'brivola.application/app/customer/selectors'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { appDidMount, appWillMount, appWillUnmount } from './lifecycle'
import { reducer } from './state/reducer'

test('if new customers get the number for their card a moment later, they have it when they return to the app', async () => {
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  appWillMount()
  appDidMount()
  store.signIn({})
  store.setSettings({ 'loyalty-card': { definition: { front: { background_image: '/card.png' } } } })
  store.dispatch(
    setNetInfoStatus({ isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: false }),
  )
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { customer_id: '40018' } }
  serve({ '/users/profile/': answerWith(200, { data: profile }) })
  dev.appState.set('background')
  dev.appState.set('active')
  await waitFor(() => expect(getUser(store.getState())?.customer_id).toBe('40018'))
  appWillUnmount()
})
