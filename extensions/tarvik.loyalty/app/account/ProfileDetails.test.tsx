import { dev } from '@app/device/dev'
import { queryClient } from '@app/resources'
import { QueryClientProvider } from '@tanstack/react-query'
import { act, screen } from '@testing-library/react-native'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { ProfileDetails } from './ProfileDetails'

test("if customers have changed their profile on the client's website, a configured account shows it when they return", async () => {
  const details = (
    <QueryClientProvider client={queryClient}>
      <ProfileDetails />
    </QueryClientProvider>
  )
  const store = showScreen(details, {})
  registerResources()
  act(() => {
    store.setSettings({ auth: { attributes: { city: { show_in_app: true } } } })
    store.signIn({ address: { city: 'Wien' } })
  })
  const profile = { type: USER_PROFILE_SCHEMA, id: '7', attributes: { address: { city: 'Graz' } } }
  serve({ '/users/profile/': answerWith(200, { data: profile }) })
  await act(async () => {
    dev.appState.set('background')
    dev.appState.set('active')
  })
  expect(await screen.findByText('Graz')).toBeVisible()
})
