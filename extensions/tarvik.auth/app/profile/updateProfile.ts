import { announceChange, type Dispatch, invalidate, type State, type Thunk, update } from '@app/resources'
import { getUser, isDeviceUser, isSameCustomer } from 'brivola.application/app/customer/selectors'
import type { Address, ProfileFields, UserProfile } from 'brivola.application/app/customer/types'
import { resolveCountryInfo } from '../country/countryInfo'
import { reloadCustomerData } from '../session/customerData'
import { userProfileUpdated, userVerified } from '../state/actions'
import { fetchAcceptTos, fetchUserProfile } from '../state/requests'
import { LOYALTY_CARD_SCHEMA, USER_PROFILE_SCHEMA } from '../state/schemas'
import { isProfileOnDevice } from '../state/selectors'
import { removeAnonymousUser, updateAnonymousUser, withAnonymousAnswers } from './anonymousUser'
import { getMissingAuthData } from './missingData'
import { setProgressiveProfilingMetadata } from './progressiveProfiling'

/** Loads the signed card again, because it contains the card number. */
const reloadCard: Thunk<void> = dispatch => {
  dispatch(invalidate(LOYALTY_CARD_SCHEMA))
  dispatch(announceChange('customer'))
}

/** Loads the profile again, because it may have been changed elsewhere. If that fails, the stored profile is kept. */
export const refreshProfile = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  // Some servers send the same number as a text in one response, and as a number in another.
  const numberOf = () => String(getUser(getState())?.customer_id ?? '')
  const before = numberOf()
  await dispatch(fetchUserProfile()).catch(() => undefined)
  if (numberOf() !== before) dispatch(reloadCard)
}

/** The server replaces the whole address, so this adds the unchanged parts from the current profile. */
function wholeAddress(saved: Address | undefined, changed: Address | undefined): Address | undefined {
  const partsOf = (address: Address = {}) => Object.entries(address).filter(([, part]) => part !== undefined && part !== null)
  const parts = partsOf(changed)
  return parts.length ? Object.fromEntries([...partsOf(saved), ...parts]) : undefined
}

async function send(changes: ProfileFields, dispatch: Dispatch, user?: UserProfile) {
  const { payload } = await dispatch(update(USER_PROFILE_SCHEMA, { ...changes, id: user?.id, type: USER_PROFILE_SCHEMA }))
  if (changes.customer_id !== undefined) dispatch(reloadCard)
  // Not every server returns the changed profile.
  if (!payload?.data?.attributes) await dispatch(fetchUserProfile())
}

/** Returns a function that checks whether another customer has signed in meanwhile. */
function watchCustomer(getState: () => State): () => boolean {
  const user = getUser(getState())
  return () => user !== undefined && !isSameCustomer(getUser(getState()), user)
}

/** Fields with which customers create an account. They must not be stored on the device. */
const credentials = ['password', 'firebase_token']
/** In a registration, these also create an account: some clients ask for no password, and send a code instead. */
const contacts = ['email', 'phone_number']

/**
 * Fields that even customers without an account send. The till finds customers by their card number, so the server has to check it.
 * The client finds their posts by their name on Instagram.
 */
const alwaysSent = ['customer_id', 'instagram_username']

interface UpdateOptions {
  /** The app has just loaded the profile, and doesn't load it again before it sends a changed address. */
  isFresh?: boolean
  /** If the customer has no account yet, these changes create one. */
  isRegistration?: boolean
}

/** Sends changes of the profile, and returns the new profile. Rejects if the server refuses them. */
export const updateProfile =
  (
    { address, ...changes }: ProfileFields,
    { isFresh = false, isRegistration = false }: UpdateOptions = {},
  ): Thunk<Promise<UserProfile | undefined>> =>
  async (dispatch, getState) => {
    const isOtherCustomer = watchCustomer(getState)
    if (address && !isFresh) await dispatch(refreshProfile())
    const before = getUser(getState())
    if (isOtherCustomer()) return before
    const whole = wholeAddress(before?.address, address)
    const body = { ...changes, ...(whole && { address: whole }) }
    const isOnDevice = isProfileOnDevice(getState())
    const createsAccount = [...credentials, ...(isRegistration ? contacts : [])].some(name => changes[name])
    if (isOnDevice && !createsAccount) {
      const sent = Object.entries(changes).filter(([name]) => alwaysSent.includes(name))
      if (sent.length) await send(Object.fromEntries(sent), dispatch, before)
      // Answers stored now would go to whoever has signed in meanwhile.
      if (isOtherCustomer()) return before
      await updateAnonymousUser(body, before)
      // The changes are saved now, so an error would be wrong, even if the profile can't be loaded.
      await dispatch(refreshProfile())
      return getUser(getState())
    }
    await send(isOnDevice ? await withAnonymousAnswers(body) : body, dispatch, before)
    if (isOnDevice) await removeAnonymousUser()
    const after = getUser(getState())
    await resolveCountryInfo(after?.address?.country)
    dispatch(userProfileUpdated(before, after))
    return after
  }

/**
 * Sends the customer's answers, if there are any. Stores which fields the app has asked for. Accepts the terms first, so that the
 * profile loaded afterwards includes the consent.
 */
export const updateMissingAuthData =
  (data: ProfileFields, acceptsTerms = false) =>
  async (dispatch: Dispatch, getState: () => State) => {
    const isOtherCustomer = watchCustomer(getState)
    if (acceptsTerms) await dispatch(fetchAcceptTos())
    if (isOtherCustomer()) return undefined
    const asked = getMissingAuthData(getState())
    if (!Object.keys(data).length) {
      // Customers without an account have only seen the terms. The other questions follow when they register.
      await setProgressiveProfilingMetadata(isDeviceUser(getUser(getState())) ? {} : asked)
      return dispatch(fetchUserProfile())
    }
    await dispatch(updateProfile(data, { isRegistration: true }))
    await setProgressiveProfilingMetadata(asked)
    await dispatch(reloadCustomerData())
    return dispatch(userVerified())
  }
