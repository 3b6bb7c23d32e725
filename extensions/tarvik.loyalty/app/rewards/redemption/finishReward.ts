import { getExtension } from '@app/framework'
import { goBack, goToKey } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { ext } from '../../names'
import type { LocationIdentifier } from '../../records'

export interface Navigation {
  isFocused(): boolean
  getState(): { routes: { name: string; key: string }[] } | undefined
}
interface Ratings {
  triggerAppReviewPrompt?(event: { locationIdentifier: LocationIdentifier }): void
}

/** The screen must have gone before the system's dialog comes. */
const PROMPT_DELAY_MS = 1000

/** Goes one step back, unless the customer has left the reward himself while the server was slow. */
export function leaveReward(navigation: Navigation): void {
  if (navigation.isFocused()) goBack()
}

/** Leaves a reward that has been redeemed: to the list it came from, else one step back, and then asks for a rating. */
export function finishReward(navigation: Navigation, locationIdentifier: LocationIdentifier): void {
  if (!navigation.isFocused()) return
  const list = navigation.getState()?.routes.find(({ name }) => name === ext('BountyListScreen'))
  if (list) return void goToKey(list.key)
  const asksForRating = getVrelSettings(getStore().getState(), 'appstore-ratings')?.prompt_after_reward_redeem === true
  const ratings = getExtension<Ratings>('tarvik.appstore-ratings')
  if (asksForRating && ratings) setTimeout(() => ratings.triggerAppReviewPrompt?.({ locationIdentifier }), PROMPT_DELAY_MS)
  goBack()
}
