import { showAlert } from '@app/device/alert'
import { notice } from '@app/device/toast'
import { useBusy } from '@app/framework'
import type { AuthSettings } from '@app/settings/server'
import { noCountry } from 'brivola.application/app/customer/currentCountry'
import { getUser, isSameCustomer } from 'brivola.application/app/customer/selectors'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { goBack } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector, useStore } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { isCustomUserFieldRequirementFulfilled } from 'tarvik.auth/app/fields/customUserFields'
import { type FieldName, gendersOf } from 'tarvik.auth/app/fields/profileFields'
import { alertFieldErrors } from 'tarvik.auth/app/fields/serverErrors'
import { useFaults } from 'tarvik.auth/app/fields/useFaults'
import { isCustomFieldRequired } from 'tarvik.auth/app/profile/conditions'
import { confirmNewEmail, tellNewEmail } from 'tarvik.auth/app/profile/newEmail'
import { getProfileSettings } from 'tarvik.auth/app/profile/profileSettings'
import { updateProfile } from 'tarvik.auth/app/profile/updateProfile'
import { useFreshProfile } from 'tarvik.auth/app/profile/useFreshProfile'
import { useProfileImage } from 'tarvik.auth/app/profile/withChangeProfileImage'
import { getCustomUserFields } from 'tarvik.auth/app/state/selectors'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'
import { findFault, isUserFieldRequired } from './findFault'
import { changesOf, currentCustomField, currentField, isEmailAddressChangeable, nothingEntered } from './profileChanges'
import { useCountry } from './useCountry'

/** The fields that the form shows. */
export interface DrawnFields {
  fields: FieldName[]
  customFields: CustomUserField[]
}

interface ProfileFormOptions {
  newEditProfileLayout?: string
  autoNavigateBack?: boolean
  onClose?: () => void
}

const noSettings: AuthSettings = {}
const noFields: CustomUserField[] = []

/** The logic that both designs of the profile form share: its values, the checks, and what happens after saving. */
export function useProfileForm({ newEditProfileLayout = 'no', autoNavigateBack = false, onClose }: ProfileFormOptions) {
  const dispatch = useDispatch()
  const store = useStore()
  const user = useSelector(getUser)
  const settings = useSelector(getProfileSettings) ?? noSettings
  const definitions = useSelector(getCustomUserFields) ?? noFields
  const [entered, setEntered] = useState(nothingEntered)
  const { faults, mark, unmark } = useFaults()
  const image = useProfileImage()
  const [owner, setOwner] = useState(user)
  if (user && !isSameCustomer(user, owner)) {
    // Another customer has signed in while the form was open, for example in a tab.
    setOwner(user)
    setEntered(nothingEntered)
    mark({})
    image.forget()
  }
  const { isBusy, run } = useBusy()
  const isHere = useIsHere()
  const latest = useRef(entered)
  latest.current = entered
  useFreshProfile()
  const savedCountry = useCountry(user?.address?.country)

  const editableFields = definitions
    .filter(field => field.editable && field.show_in_app)
    .map(field => ({ ...field, required: isCustomFieldRequired(field, user ?? {}) }))

  function change(name: FieldName, value: unknown) {
    setEntered(current => ({ ...current, fields: { ...current.fields, [name]: value } }))
    unmark(name)
  }
  function changeCustomField(key: string, value: unknown) {
    setEntered(current => ({ ...current, customFields: { ...current.customFields, [key]: value } }))
    unmark(key)
  }

  /** Changes one of the client's yes/no fields. Some can only be switched on by customers with an email address. */
  function switchCustomField(field: CustomUserField, isOn: boolean) {
    if (
      !isOn ||
      isCustomUserFieldRequirementFulfilled(field, { email: String((user && currentField(user, entered, 'email')) || '') }, user)
    ) {
      return changeCustomField(field.key, isOn)
    }
    const { message } = field.metadata?.requirements?.email ?? {}
    showAlert(
      t('editProfileScreen.customUserFieldRequirementTitle'),
      message || t('editProfileScreen.customUserFieldRequirementMessage'),
    )
  }

  function leave() {
    if (newEditProfileLayout === 'yes' || autoNavigateBack) goBack()
    else if (onClose) onClose()
    // The form stays open, so only this notice tells the customer that it was saved.
    else notice(t('baseEditProfileScreen.savedText'))
  }

  async function send() {
    const before = getUser(store.getState())!
    const photo = image.updatedImage && { image: image.updatedImage.data }
    try {
      const after = await dispatch(updateProfile({ ...changesOf(before, latest.current), ...photo }))
      tellNewEmail(before, after)
      setEntered(nothingEntered)
      image.forget()
      // Some clients give points for a completed birthday or address.
      dispatch(reloadInBackground())
      if (isHere()) leave()
    } catch (error) {
      console.log('The profile was not changed')
      mark(alertFieldErrors(error, Object.keys(latest.current.fields)))
    }
  }

  async function save(drawn: DrawnFields) {
    if (!user || isBusy) return
    const fault = findFault({ user, entered, drawn: drawn.fields, definitions: drawn.customFields, settings })
    mark(fault ? { [fault.name]: fault.message } : {})
    if (fault) return showAlert(fault.title, fault.message)
    const changes = changesOf(user, entered)
    if (!image.updatedImage && !Object.keys(changes).length) return leave()
    if (!changes.email || (await confirmNewEmail(user))) run(send)
  }

  return {
    user,
    settings,
    /** The client's own fields that the customer may change. */
    editableFields,
    genders: gendersOf(settings, user && isUserFieldRequired('gender', { user, settings })),
    canChangeEmail: Boolean(user) && isEmailAddressChangeable(user!, settings),
    fieldOf(name: FieldName) {
      if (name !== 'country') return currentField(user!, entered, name)
      return Object.hasOwn(entered.fields, 'country') ? entered.fields.country : (savedCountry ?? noCountry)
    },
    customFieldOf: (field: CustomUserField) => currentCustomField(user!, entered, field),
    faults,
    change,
    changeCustomField,
    switchCustomField,
    save,
    isSaving: isBusy,
    /** The photo that the customer has chosen. It is uploaded when the form is saved. */
    updatedImage: image.updatedImage,
    pickImage: () => void image.change(false),
  }
}

export type ProfileForm = ReturnType<typeof useProfileForm>
