import { ProgressBar, View } from '@app/kit'
import { screen } from '@testing-library/react-native'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { loadTexts } from '../../../test/loadTexts'
import type { Bounty } from '../../records'
import { reducer } from '../../state/reducer'
import { RewardOrContestRow } from './RewardOrContestRow'

const shake: Bounty = { id: 1, name: 'Shake', needed_points: 10, cr_points: 13, single_use: true, show_progress_bar: true }

test.each<[string, string, Partial<Bounty>, string, number]>([
  ['how many points they have for a reward', 'yes', { redeem_count: 0 }, 'Points: 13/10', 1],
  ["that they have used a reward that can't be redeemed again", 'yes', { redeem_count: 1 }, 'This was already redeemed', 0],
  ['that they have used a free reward', 'yes', { redeem_count: 1, needed_points: 0 }, 'This was already redeemed', 0],
  ['that they have used a reward, also in the older design', 'no', { redeem_count: 1 }, 'This was already redeemed', 0],
])('in lists, customers see %s', (_, newBountyLayout, fields, text, bars) => {
  showScreen(<View />, { 'tarvik.loyalty': { reducer } })
  loadTexts()
  screen.rerender(<RewardOrContestRow bounty={{ ...shake, ...fields }} newBountyLayout={newBountyLayout} userAuthenticated />)
  expect(screen.getByRole('button')).toHaveTextContent(`Shake${text}`)
  expect(screen.UNSAFE_queryAllByType(ProgressBar)).toHaveLength(bars)
})
