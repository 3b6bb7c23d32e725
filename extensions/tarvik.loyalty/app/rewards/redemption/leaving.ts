import { getExtension } from '@app/framework'
import { getVrelSettings } from '@app/settings/selectors'
import { goToKey } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../../names'
import type { LocationIdentifier } from '../../records'

export interface Navigation {
  getState(): { routes: { name: string; key: string }[] } | undefined
}
interface Ratings {
  triggerAppReviewPrompt?(event: { locationIdentifier: LocationIdentifier }): void
}

/** Delay before the system's dialog for ratings opens, so that the screen can close first. */
const PROMPT_DELAY_MS = 1000

/** Asks the customer to rate the app in the app store, if the client wants that after a redemption. */
export function askForRating(locationIdentifier: LocationIdentifier): void {
  const asksForRating = getVrelSettings(getStore().getState(), 'appstore-ratings')?.prompt_after_reward_redeem === true
  const ratings = getExtension<Ratings>('tarvik.appstore-ratings')
  if (asksForRating && ratings) setTimeout(() => ratings.triggerAppReviewPrompt?.({ locationIdentifier }), PROMPT_DELAY_MS)
}

/** Goes back to the first of the named screens that is open. Returns false if none is open. */
export function returnTo(navigation: Navigation, ...names: string[]): boolean {
  const routes = navigation.getState()?.routes ?? []
  const home = names.map(name => routes.findLast(route => route.name === ext(name))).find(Boolean)
  return Boolean(home && goToKey(home.key))
}
