import { storeReview } from '@app/device/store-review'
import { isRecord, kindOf } from '@app/resources'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'

/**
 * Identifies the event after which the app asks for a rating, for example by the redeemed reward's id. The server stores it with
 * the answer.
 */
export type LocationIdentifier = Record<string, string | number | undefined>

interface PromptProps {
  locationIdentifier?: LocationIdentifier
  /** Shows the text box for feedback immediately, without first asking whether the customer likes the app. */
  showInternalFeedback?: boolean
}

/** After one answer the customer isn't asked again until the app restarts. */
let hasAnswered = false

const eventOf = (value: unknown): LocationIdentifier => (isRecord(value) ? value : {})

/** Returns whether the customer has been asked for a rating often enough. Also true if the request fails. */
async function isQuotaReached(locationIdentifier: LocationIdentifier): Promise<boolean> {
  if (hasAnswered) return true
  try {
    const address = '/customer-relationships/app-ratings/status/'
    const { quota_reached = true } = await apiRequest<{ quota_reached?: boolean }>(address, { query: locationIdentifier })
    return Boolean(quota_reached)
  } catch (error) {
    console.log('The quota of questions for a rating is not known:', kindOf(error))
    return true
  }
}

/** Sends the answer. The customer isn't asked again, even if the request fails. */
async function report(body: object): Promise<void> {
  hasAnswered = true
  await apiRequest('/customer-relationships/app-ratings/review/', { method: 'POST', body })
}

const logFailure = (error: unknown) => console.log('Error occurred while reporting rating feedback: ', kindOf(error))

/**
 * Asks whether the customer likes the app, unless they have been asked often enough, or have opened another page in the meantime:
 * they may be paying for the next reward.
 */
export async function triggerAppReviewPrompt(props: PromptProps = {}, delaySeconds = 0): Promise<void> {
  const page = getCurrentRoute()?.key
  await delay(delaySeconds)
  if ((await isQuotaReached(eventOf(props.locationIdentifier))) || getCurrentRoute()?.key !== page) return
  getStore().dispatch(openInGlobalModal('RatingPicker', props, 'bottom'))
}

/** Opens the system's own dialog, which asks the customer to rate the app in the app store. */
export async function triggerAppRating(locationIdentifier?: LocationIdentifier): Promise<void> {
  const event = eventOf(locationIdentifier)
  if (await isQuotaReached(event)) return
  // Also if this device has no store: the customer has answered the app's question.
  hasAnswered = true
  try {
    if (!(await storeReview.isAvailable()) || !(await storeReview.request())) return
    report({ type: 'appstore_rating', ...event }).catch(logFailure)
  } catch (error) {
    console.log('The store could not ask for a rating:', kindOf(error))
  }
}

/**
 * Sends the customer's feedback. `comment` is undefined if they have skipped the question. Rejects only if a typed comment could
 * not be sent, so that the customer can try again.
 */
export async function trackInternalFeedback(comment?: string, locationIdentifier?: LocationIdentifier): Promise<void> {
  const answer = comment === undefined ? { type: 'skipped_internal_feedback' } : { type: 'internal_feedback', comment }
  const reported = report({ ...answer, ...eventOf(locationIdentifier) })
  if (comment) await reported
  else reported.catch(logFailure)
}
