import { View } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { reducer as loyalty } from 'tarvik.loyalty/app/state/reducer'
import { registerResources as registerLoyalty } from 'tarvik.loyalty/app/state/resources'
import { answerWith, serve } from '../../test/fakeServer'
import { openedWith, showScreen } from '../../test/showScreen'
import { middleware } from '../middleware'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { brivola } from '../texts'
import UserMergeScreen from './UserMergeScreen'
import { leaveLogin } from './userAuthenticatedFlow'

test.each([
  ['is lost', () => Promise.reject(new Error('No network'))],
  ['is empty', answerWith(204, '')],
])('if the response to merging two accounts %s, the app continues with the points of both', async (_, answer) => {
  getBuildConfig().auth = { login_flow: { enabled: false } }
  registerResources()
  registerLoyalty()
  let isMerged = false
  const fetch = serve({
    '/users/merge/': async () => {
      if (isMerged) return answerWith(200, { success: false, code: 'MERGING_NOT_ENABLED' })()
      isMerged = true
      return answer()
    },
    '/users/profile/': () =>
      answerWith(200, { data: { type: 'x', id: 7, attributes: { id: 7, accepted_tos_version: 1, is_mergeable: !isMerged } } })(),
    '/customer-relationships/client/': () => answerWith(200, { points: isMerged ? 500 : 10 })(),
  })
  const component = () => null
  NavigationStacks.registerNavigationStack({ name: 'tarvik.auth', screens: [{ name: 'tarvik.auth.UserMergeScreen', component }] })
  const openStack = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  const store = showScreen(<View />, {
    'tarvik.auth': { reducer, middleware, brivola },
    'tarvik.loyalty': { reducer: loyalty },
  })
  store.setSettings({ auth: { enable_account_merging: true } })
  store.signIn({ accepted_tos_version: 1, is_mergeable: true })
  leaveLogin()
  screen.rerender(<UserMergeScreen {...openedWith(openStack.mock.lastCall![1]!)} />)

  fireEvent.changeText(screen.getByTestId('auth.input.customerId'), '4711')
  await act(async () => fireEvent.press(screen.getByTestId('button.merge')))
  expect(fetch.mock.calls.filter(([url]) => url.includes('/users/merge/'))).toHaveLength(2)
  expect(getCustomerRelationship(store.getState()).points).toBe(500)
})
