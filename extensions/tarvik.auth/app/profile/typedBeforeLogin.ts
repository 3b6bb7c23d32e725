import { withTimeout } from '@app/device/with-timeout'
import { announceChange, kindOf, type Thunk } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import { getUser, hasOwnAccount, isSameCustomer } from 'brivola.application/app/customer/selectors'
import type { ProfileFields, UserProfile } from 'brivola.application/app/customer/types'
import { isRefusal } from '../login/authService'
import { isSessionOfFormerApp } from '../session/storedSession'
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
 * somebody with another name. The former app stored all customers' changes only on the device, so these also replace older values.
 */
function findFieldsToSend(user: UserProfile, typed: ProfileFields, isFromFormerApp: boolean): ProfileFields {
  // These decide who can sign in, and somebody else may have typed them on this device.
  const { email: _, phone_number: __, password: ___, address, custom_fields = [], image, ...others } = typed
  const { first_name, last_name } = namesOf(typed)
  // A new last name is one of the changes.
  if (differs(namesOf(user), isFromFormerApp ? { first_name } : { first_name, last_name })) return {}
  const account: Partial<UserProfile> = isFromFormerApp ? {} : user
  const [saved, entered] = [{ ...user.address }, { ...address }]
  // Parts of two different addresses must not be mixed.
  const otherAddress = isFromFormerApp ? entered : {}
  const parts = differs(saved, entered) ? otherAddress : missingIn(saved, entered)
  const answers = custom_fields.filter(({ key, value }) => !isEmpty(value) && isEmpty(readCustomField(account, key)))
  return {
    ...missingIn(account, others),
    ...(!account.photos?.length && !isEmpty(image) && { image }),
    ...(Object.keys(parts).length && { address: parts }),
    ...(answers.length && { custom_fields: answers }),
  }
}

/** Splits the answers, but not the address. */
const separate = ({ custom_fields = [], ...others }: ProfileFields): ProfileFields[] => [
  ...Object.entries(others).map(([name, value]) => ({ [name]: value })),
  ...custom_fields.map(answer => ({ custom_fields: [answer] })),
]

/** Sends what belongs into the customer's account. If the server refuses that, sends each answer alone: only some may be invalid. */
const save =
  (typed: ProfileFields, user: UserProfile, isFromFormerApp: boolean): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The customer may have signed out, or already answered the same questions in the login's next step.
    const current = getUser(getState())
    const fields = current && isSameCustomer(current, user) ? findFieldsToSend(current, typed, isFromFormerApp) : {}
    if (!Object.keys(fields).length) return
    try {
      // Loading the profile first could take so long that this would overwrite what the customer types in the next step.
      await dispatch(updateProfile(fields, { isFresh: true }))
    } catch (error) {
      if (!isRefusal(error)) throw error
      console.warn('The server refused answers from before the login', kindOf(error))
      const parts = separate(fields)
      if (parts.length > 1) for (const part of parts) await dispatch(save(part, user, isFromFormerApp))
    }
  }

/** If the server can't be reached, the answers stay on the device, and the next start of the app sends them. */
const send =
  (joined?: UserProfile['id']): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const user = getUser(getState())
    const typed = user && (await claimAnonymousAnswers(user.id, joined))
    const isFromFormerApp = await isSessionOfFormerApp()
    if (!typed || !isSameCustomer(getUser(getState()), user)) return
    const fields = findFieldsToSend(user, typed, isFromFormerApp)
    if (Object.keys(fields).length) {
      await dispatch(save(fields, user, isFromFormerApp))
      // Some clients give points for a complete profile.
      dispatch(fetchCustomerRelationship())
      dispatch(announceChange('points'))
    }
    await removeAnonymousUser()
  }

const LIMIT_MS = 5000

/**
 * Adds what customers have typed before they signed in to their account, but only to fields that are still empty. After an update
 * from the former app, also sends the changes that it has stored. Never rejects, and waits for 5 s at most. `joined` is the device's
 * anonymous account, if the server has merged it into the customer's own.
 */
export const sendTypedBeforeLogin =
  (joined?: UserProfile['id']): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getVrelSettings(getState(), 'auth')?.enabled_anonymous_users || !hasOwnAccount(getState())) return
    await withTimeout(LIMIT_MS, dispatch(send(joined))).catch(error =>
      console.warn('The profile from before the login could not be sent', kindOf(error)),
    )
  }
