import { storeReview } from '@app/device/store-review'
import { kindOf } from '@app/resources'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getStore } from 'brivola.redux/app/store'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'

/** The event that led to the question; the server keeps it with the answer. */
export type LocationIdentifier = Record<string, string | number | undefined>

interface PromptProps {
  locationIdentifier?: LocationIdentifier
  /** Begins with the text box. */
  showInternalFeedback?: boolean
}

/** One answer is enough for a run of the app. */
let hasAnswered = false

const eventOf = (value: unknown): LocationIdentifier =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as LocationIdentifier) : {}

/** The server says how often a customer may be asked. When in doubt he is not. */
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

/** The customer is not asked again, whether his answer arrives or not. */
async function report(body: object): Promise<void> {
  hasAnswered = true
  await apiRequest('/customer-relationships/app-ratings/review/', { method: 'POST', body })
}

const logFailure = (error: unknown) => console.log('Error occurred while reporting rating feedback: ', kindOf(error))

/** Asks whether the customer likes the app, unless he was asked often enough. */
export async function triggerAppReviewPrompt(props: PromptProps = {}): Promise<void> {
  if (await isQuotaReached(eventOf(props.locationIdentifier))) return
  getStore().dispatch(openInGlobalModal('RatingPicker', props, 'bottom'))
}

/** Has the system ask for a rating in its store. */
export async function triggerAppRating(locationIdentifier?: LocationIdentifier): Promise<void> {
  const event = eventOf(locationIdentifier)
  if (await isQuotaReached(event)) return
  try {
    if (!(await storeReview.isAvailable()) || !(await storeReview.request())) return
    report({ type: 'appstore_rating', ...event }).catch(logFailure)
  } catch (error) {
    console.log('The store could not ask for a rating:', kindOf(error))
  }
}

/**
 * Without a comment the customer has skipped the question; an empty one is an answer. Nobody waits for those: only what was
 * typed must not get lost, and rejects when it does not arrive.
 */
export async function trackInternalFeedback(comment?: string, locationIdentifier?: LocationIdentifier): Promise<void> {
  const answer = comment === undefined ? { type: 'skipped_internal_feedback' } : { type: 'internal_feedback', comment }
  const reported = report({ ...answer, ...eventOf(locationIdentifier) })
  if (comment) await reported
  else reported.catch(logFailure)
}
