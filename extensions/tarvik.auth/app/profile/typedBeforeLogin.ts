import { withTimeout } from '@app/device/with-timeout'
import { announceChange, isLost, kindOf, type Thunk } from '@app/resources'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser, hasOwnAccount } from 'brivola.application/app/customer/selectors'
import type { ProfileFields, UserProfile } from 'brivola.application/app/customer/types'
import { fetchCustomerRelationship } from '../state/requests'
import { claimAnonymousAnswers, removeAnonymousUser } from './anonymousUser'
import { updateProfile } from './updateProfile'

type Fields = Record<string, unknown>

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

const missingIn = (saved: Fields, typed: Fields): Fields =>
  Object.fromEntries(Object.entries(typed).filter(([name, value]) => !isEmpty(value) && isEmpty(saved[name])))

/** For a name or an address. Returns nothing if any part differs, because the result would mix two people or places. */
function missingPartsIn(saved: Fields, typed: Fields): Fields {
  const differs = Object.entries(typed).some(([name, value]) => !isEmpty(value) && !isEmpty(saved[name]) && value !== saved[name])
  return differs ? {} : missingIn(saved, typed)
}

/** These fields decide who can sign in to the account, and somebody else may have typed them on this device. */
const credentials = ['email', 'phone_number', 'password', 'firebase_token']

/** Returns what was typed, without the fields that the customer's account already has. */
function findMissingFields(user: UserProfile, typed: ProfileFields): ProfileFields {
  const { first_name, last_name, address, custom_fields = [], image, ...others } = typed
  const parts = missingPartsIn({ ...user.address }, { ...address })
  const answers = custom_fields.filter(({ key, value }) => !isEmpty(value) && isEmpty(readCustomField(user, key)))
  return {
    ...missingPartsIn(user, { first_name, last_name }),
    ...missingIn(user, Object.fromEntries(Object.entries(others).filter(([name]) => !credentials.includes(name)))),
    ...(!user.photos?.length && !isEmpty(image) && { image }),
    ...(Object.keys(parts).length && { address: parts }),
    ...(answers.length && { custom_fields: answers }),
  }
}

/** If the server can't be reached, the answers stay on the device, and the next start of the app sends them. */
const send = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const user = getUser(getState())
  const typed = user && (await claimAnonymousAnswers(user.id))
  if (!typed) return
  const missing = findMissingFields(user, typed)
  try {
    if (Object.keys(missing).length) {
      await dispatch(updateProfile(missing))
      // Some clients give points for a complete profile.
      dispatch(fetchCustomerRelationship())
      dispatch(announceChange('points'))
    }
  } catch (error) {
    if (isLost(error)) throw error
    console.warn('The server refused the profile from before the login', kindOf(error))
  }
  await removeAnonymousUser()
}

const LIMIT_MS = 5000

/**
 * Adds what customers have typed before they signed in to their account, but only to fields that are still empty. Never rejects,
 * and waits for 5 s at most.
 */
export const sendTypedBeforeLogin = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (!hasOwnAccount(getState())) return
  await withTimeout(LIMIT_MS, dispatch(send())).catch(error =>
    console.warn('The profile from before the login could not be sent', kindOf(error)),
  )
}
