import { getExtension } from '@app/framework'
import { getVrelSettings } from '@app/shell/settings/selectors'
import { goBack, goToKey } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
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

function askForRating(locationIdentifier: LocationIdentifier) {
  const asksForRating = getVrelSettings(getStore().getState(), 'appstore-ratings')?.prompt_after_reward_redeem === true
  const ratings = getExtension<Ratings>('tarvik.appstore-ratings')
  if (asksForRating && ratings) setTimeout(() => ratings.triggerAppReviewPrompt?.({ locationIdentifier }), PROMPT_DELAY_MS)
}

/** To the first of these screens that the customer has come from. */
function returnTo(navigation: Navigation, ...names: string[]): boolean {
  const routes = navigation.getState()?.routes ?? []
  const home = names.map(name => routes.findLast(route => route.name === ext(name))).find(Boolean)
  return Boolean(home && goToKey(home.key))
}

/** Leaves a reward that has been redeemed: to the list it came from, else one step back, and then asks for a rating. */
export function finishReward(navigation: Navigation, locationIdentifier: LocationIdentifier): void {
  if (!navigation.isFocused() || returnTo(navigation, 'BountyListScreen')) return
  askForRating(locationIdentifier)
  goBack()
}

/** The same from a screen that lies above the reward, which has nothing more to offer now. */
export function finishRedemption(navigation: Navigation, locationIdentifier: LocationIdentifier, ...homes: string[]): void {
  if (!navigation.isFocused()) return
  askForRating(locationIdentifier)
  if (!returnTo(navigation, 'BountyListScreen', ...homes)) goBack()
}
