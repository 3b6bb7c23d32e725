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
  triggerAppReviewPrompt?(event: { locationIdentifier: LocationIdentifier }, delaySeconds: number): void
}

/** Delay before the question for a rating, so that the screen can close first. */
const PROMPT_DELAY_S = 1

/** Asks the customer to rate the app in the app store, if the client wants that after a redemption. Call this after leaving. */
export function askForRating(locationIdentifier: LocationIdentifier): void {
  const asksForRating = getVrelSettings(getStore().getState(), 'appstore-ratings')?.prompt_after_reward_redeem === true
  const ratings = asksForRating && getExtension<Ratings>('tarvik.appstore-ratings')
  if (ratings) ratings.triggerAppReviewPrompt?.({ locationIdentifier }, PROMPT_DELAY_S)
}

/** Goes back to the first of the named screens that is open. Returns false if none is open. */
export function returnTo(navigation: Navigation, ...names: string[]): boolean {
  const routes = navigation.getState()?.routes ?? []
  const home = names.map(name => routes.findLast(route => route.name === ext(name))).find(Boolean)
  return Boolean(home && goToKey(home.key))
}
