import { dev } from '@app/device/dev'
import { loaded } from '@app/resources'
import { fireEvent, screen } from '@testing-library/react-native'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { APP_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { loadTexts } from '../../../test/loadTexts'
import { reducer } from '../../state/reducer'
import { ShareRewardButton } from './ShareRewardButton'

test.each([
  [
    'promises points to friends if its link contains an invite code',
    true,
    /invite_code=MILA7 .*You will get 10 Points after your first purchase\.$/,
  ],
  ['promises no points if its link contains no invite code', false, /\/r\/101\/$/],
])('a shared reward %s', (_, friend_invite_enabled, message) => {
  const { dispatch, setSettings, signIn } = showScreen(<ShareRewardButton rewardId={101} />, { 'tarvik.loyalty': { reducer } })
  loadTexts()
  setSettings({ loyalty: { share_rewards: { friend_invite_enabled } }, 'friend-invites': { invitee_accept_points: 10 } })
  dispatch(loaded(APP_SETTINGS_SCHEMA, { client_slug: 'dorva' }))
  signIn({})
  dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { invite_code: 'MILA7' }))
  fireEvent.press(screen.getByTestId('button.shareReward'))
  expect(dev.share.last).toMatchObject({ message: expect.stringMatching(message) })
})
