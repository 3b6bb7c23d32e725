import type { Id } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { alertFailure } from 'tarvik.auth/app/errorTexts'
import { plainAnswer } from 'tarvik.auth/app/fields/sentAnswers'
import { updateProfile } from 'tarvik.auth/app/profile/updateProfile'
import { selectCustomUserFieldByKey } from 'tarvik.auth/app/state/selectors'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { FAVOURITE_LOCATION_CUF_KEY, PREFERRED_LOCATION_CUF_KEY } from '../names'
import { type OpenState, openStateAt } from '../openingHours'
import type { Place } from '../places'

/**
 * Returns the id of the place in a field of the customer's profile. The server sends the whole place, but a profile that is only
 * stored on the device has its id. Never returns null, because a request with `null` as id would return all places.
 */
export const getPlaceIdFromCustomUserFields = (
  fields: readonly { key: string; value?: unknown }[] | null | undefined,
  key?: string,
): Id | undefined => (plainAnswer(fields?.find(field => field?.key === key)?.value) as Id) || undefined

/**
 * Returns the customer's favourite place from their profile, and a function to change it. `isOffered` is false if the client's
 * profiles have no field for it.
 */
export function useFavouriteLocation() {
  const dispatch = useDispatch()
  const key = useSelector(state => getVrelSettings(state, 'locations')?.favourite_location_cuf_key) || FAVOURITE_LOCATION_CUF_KEY
  const user = useSelector(getUser)
  const definition = useSelector(state => selectCustomUserFieldByKey(state, key))
  const isPreferredDefined = useSelector(state => Boolean(selectCustomUserFieldByKey(state, PREFERRED_LOCATION_CUF_KEY)))
  const [isSaving, setSaving] = useState(false)
  const placeIn = (field: string) => getPlaceIdFromCustomUserFields(user?.custom_fields, field)

  /** Saves a place as the favourite. Never rejects: if it fails, shows an alert. */
  async function select(placeId: Id, onSaved?: (id: Id) => void) {
    setSaving(true)
    try {
      await dispatch(updateProfile({ custom_fields: [{ key, value: placeId }] }))
      onSaved?.(placeId)
    } catch (error) {
      alertFailure(error)
    } finally {
      setSaving(false)
    }
  }
  return {
    isOffered: Boolean(user && definition && isPreferredDefined),
    locationId: placeIn(key) ?? placeIn(PREFERRED_LOCATION_CUF_KEY),
    category: definition?.metadata?.shop_category_id,
    isSaving,
    select,
  }
}

const unknown: OpenState = { title: '', message: '' }

/** Returns whether the place is open now, and updates every minute. */
export function useIsOpenNow(place?: Place | null, skip = false): OpenState {
  useTicking(() => new Date().getMinutes())
  return (!skip && openStateAt(place?.opening_hours, new Date())) || unknown
}
