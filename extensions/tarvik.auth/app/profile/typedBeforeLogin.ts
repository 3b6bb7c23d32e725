import { withTimeout } from '@app/device/with-timeout'
import { announceChange, kindOf, type Thunk } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser, hasOwnAccount, isSameCustomer } from 'brivola.application/app/customer/selectors'
import type { ProfileFields, UserProfile } from 'brivola.application/app/customer/types'
import { isRefusal } from '../login/authService'
import { fetchCustomerRelationship } from '../state/requests'
import { claimAnonymousAnswers, removeAnonymousUser } from './anonymousUser'
import { updateProfile } from './updateProfile'

type Fields = Record<string, unknown>

const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

const missingIn = (saved: Fields, typed: Fields): Fields =>
  Object.fromEntries(Object.entries(typed).filter(([name, value]) => !isEmpty(value) && isEmpty(saved[name])))

/** Returns whether both records have a value for the same field, but not the same one. */
const differs = (saved: Fields, typed: Fields) =>
  Object.entries(typed).some(([name, value]) => !isEmpty(value) && !isEmpty(saved[name]) && value !== saved[name])

/** Returns the first part of each name: services such as Google may know "Mila Sophie", although the customer has typed "mila". */
const namesOf = ({ first_name, last_name }: ProfileFields): Fields => {
  const firstPart = (name: unknown) =>
    String(name ?? '')
      .trim()
      .toLowerCase()
      .split(/[\s-]/)[0]
  return { first_name: firstPart(first_name), last_name: firstPart(last_name) }
}

/**
 * Returns what was typed, without the fields that the customer's account already has. Returns nothing if the account belongs to
 * somebody with another name.
 */
function findMissingFields(user: UserProfile, typed: ProfileFields): ProfileFields {
  // The email address and phone number decide who can sign in, and somebody else may have typed them on this device.
  const { email: _, phone_number: __, address, custom_fields = [], image, ...others } = typed
  if (differs(namesOf(user), namesOf(typed))) return {}
  const [saved, entered] = [{ ...user.address }, { ...address }]
  // Parts of two different addresses must not be mixed.
  const parts = differs(saved, entered) ? {} : missingIn(saved, entered)
  const answers = custom_fields.filter(({ key, value }) => !isEmpty(value) && isEmpty(readCustomField(user, key)))
  return {
    ...missingIn(user, others),
    ...(!user.photos?.length && !isEmpty(image) && { image }),
    ...(Object.keys(parts).length && { address: parts }),
    ...(answers.length && { custom_fields: answers }),
  }
}

/** Splits the answers, but not the address. */
const separate = ({ custom_fields = [], ...others }: ProfileFields): ProfileFields[] => [
  ...Object.entries(others).map(([name, value]) => ({ [name]: value })),
  ...custom_fields.map(answer => ({ custom_fields: [answer] })),
]

/** Sends the answers to the customer's account. If the server refuses them, sends each one alone: only some may be invalid. */
const save =
  (answers: ProfileFields, user: UserProfile): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!isSameCustomer(getUser(getState()), user)) return
    try {
      // Loading the profile first could take so long that this would overwrite what the customer types in the next step.
      await dispatch(updateProfile(answers, { isFresh: true }))
    } catch (error) {
      if (!isRefusal(error)) throw error
      console.warn('The server refused answers from before the login', kindOf(error))
      const parts = separate(answers)
      if (parts.length > 1) for (const part of parts) await dispatch(save(part, user))
    }
  }

/** If the server can't be reached, the answers stay on the device, and the next start of the app sends them. */
const send =
  (joined?: UserProfile['id']): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const user = getUser(getState())
    const typed = user && (await claimAnonymousAnswers(user.id, joined))
    if (!typed || !isSameCustomer(getUser(getState()), user)) return
    const missing = findMissingFields(user, typed)
    if (Object.keys(missing).length) {
      await dispatch(save(missing, user))
      // Some clients give points for a complete profile.
      dispatch(fetchCustomerRelationship())
      dispatch(announceChange('points'))
    }
    await removeAnonymousUser()
  }

const LIMIT_MS = 5000

/**
 * Adds what customers have typed before they signed in to their account, but only to fields that are still empty. Never rejects,
 * and waits for 5 s at most. `joined` is the device's anonymous account, if the server has merged it into the customer's own.
 */
export const sendTypedBeforeLogin =
  (joined?: UserProfile['id']): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getVrelSettings(getState(), 'auth')?.enabled_anonymous_users || !hasOwnAccount(getState())) return
    await withTimeout(LIMIT_MS, dispatch(send(joined))).catch(error =>
      console.warn('The profile from before the login could not be sent', kindOf(error)),
    )
  }
