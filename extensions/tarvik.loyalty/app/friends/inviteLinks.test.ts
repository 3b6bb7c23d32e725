import { loaded } from '@app/resources'
import { SCREEN_VIEW } from 'brivola.analytics/app/actions'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state'
import { startStore } from 'tarvik.auth/test/startStore'
import { reducer } from '../state/reducer'
import { createInviteLinkHandler } from './inviteLinks'

const RECEIVED = 'link received'
const links = {
  DYNAMIC_LINK_RECEIVED: RECEIVED,
  getReceivedDynamicLink: (state: any) => state['tarvik.firebase'],
  parseDynamicLinkPayload: (link: string) => (link.includes('data=') ? {} : null),
  resetDynamicLink: () => ({ type: 'link reset' }),
  reducer: (link = '', { type, receivedLink }: any) => (type === RECEIVED ? receivedLink : type === 'link reset' ? '' : link),
}

function start() {
  const loyalty = { reducer, middleware: [createInviteLinkHandler()] }
  const store = startStore({ 'tarvik.loyalty': loyalty, 'tarvik.firebase': links })
  store.setSettings({ 'friend-invites': {} })
  store.signIn({})
  store.dispatch({ type: SET_NAVIGATION_INITIALIZED })
  return {
    ...store,
    receive: (receivedLink: string) => store.dispatch({ type: RECEIVED, receivedLink }),
    allow: (can_redeem_invite_code: boolean) => store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { can_redeem_invite_code })),
    codes: () =>
      (store.getState()['tarvik.vrelmont'].modalQueue.queue ?? []).map((entry: any) => entry.componentProps.inviteCode),
  }
}

test('the dialog for invite codes opens only for customers who may redeem a code', () => {
  const { receive, allow, codes, dispatch, getState } = start()
  allow(false)
  receive('https://dorva.example/?invite_code=MILA77')
  dispatch({ type: SCREEN_VIEW, payload: {} })
  expect(codes()).toEqual([])
  allow(true)
  expect(codes()).toEqual(['MILA77'])
  expect(getState()['tarvik.firebase']).toBe('')
  receive('https://dorva.example/?invite_code=JONAS2')
  expect(codes()).toEqual(['MILA77'])
})

test('the dialog for invite codes opens even if the link has already opened its target', () => {
  const { receive, allow, codes, dispatch } = start()
  receive('https://dorva.example/?invite_code=MILA77&data={"open_type":"reward_details"}')
  dispatch(links.resetDynamicLink())
  allow(true)
  expect(codes()).toEqual(['MILA77'])
})

test.each([
  ['a link with two invite codes', 'https://dorva.example/?invite_code=A&invite_code=B'],
  ['a link with an empty invite code', 'https://dorva.example/?invite_code='],
  ['a link without an invite code', 'https://dorva.example/'],
  ['an empty link', ''],
])("%s doesn't open the dialog for invite codes", (_, link) => {
  const { receive, allow, codes } = start()
  allow(true)
  receive(link)
  expect(codes()).toEqual([])
})
