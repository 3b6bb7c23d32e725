import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { getVrelSettings } from '@app/shell/settings/selectors'
import { noCountry } from 'brivola.application/app/customer/currentCountry'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { goBack } from 'brivola.navigation/app/routing/container'
import { useDispatch, useSelector, useStore } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { isCustomUserFieldRequirementFulfilled } from 'tarvik.auth/app/fields/customUserFields'
import type { FieldName } from 'tarvik.auth/app/fields/profileFields'
import { alertRefusal } from 'tarvik.auth/app/fields/refusal'
import { useFaults } from 'tarvik.auth/app/fields/useFaults'
import { useProfileImage } from 'tarvik.auth/app/profile/withChangeProfileImage'
import { updateProfile } from 'tarvik.auth/app/state/actions'
import { getCustomUserFields } from 'tarvik.auth/app/state/selectors'
import { loginProviderOf } from '../password/passwordRules'
import { t } from '../texts'
import { findFault } from './findFault'
import {
  createUpdate,
  currentCustomField,
  currentField,
  type Entered,
  hasChanges,
  isEmailAddressChangeable,
  savedField,
} from './profileChanges'
import { useCountry } from './useCountry'

const nothingEntered: Entered = { fields: {}, customFields: {} }

/** What a form shows, named when it is sent. */
export interface DrawnFields {
  fields: FieldName[]
  customFields: CustomUserField[]
}

interface ProfileFormOptions {
  newEditProfileLayout?: string
  autoNavigateBack?: boolean
  onClose?: () => void
  /** Sends the profile even when nothing was changed. */
  sendsUnchanged?: boolean
}

const noSettings = {}
const noFields: CustomUserField[] = []
const emailOf = (user?: Partial<UserProfile>) => user?.email ?? ''

/** Asks first where a new address ends the sign-in by another service. */
function confirmNewEmail(loginProvider: string, onConfirm: () => void) {
  showAlert(
    t('baseEditProfileScreen.changeSocialMediaEmailAlertTitle'),
    t('baseEditProfileScreen.changeSocialMediaEmailAlertMessage', { loginProvider }),
    [
      { text: t('baseEditProfileScreen.changeSocialMediaEmailAlertCancel'), style: 'cancel' },
      { text: t('baseEditProfileScreen.changeSocialMediaEmailAlertConfirm'), onPress: onConfirm },
    ],
    { cancelable: false },
  )
}

function tellNewEmail(postUpdateEmail: string) {
  showAlert(
    t('baseEditProfileScreen.changeEmailAlertTitle'),
    t('baseEditProfileScreen.changedEmailAlertText', { postUpdateEmail }),
  )
}

/** Both designs of the profile's form: what it holds, what may be sent, and where saving leads. */
export function useProfileForm(options: ProfileFormOptions) {
  const { newEditProfileLayout = 'no', autoNavigateBack = false, onClose, sendsUnchanged = false } = options
  const dispatch = useDispatch()
  const store = useStore()
  const user = useSelector(getUser)
  const settings = useSelector(state => getVrelSettings(state, 'auth')) ?? noSettings
  const definitions = useSelector(getCustomUserFields) ?? noFields
  const [entered, setEntered] = useState(nothingEntered)
  const { faults, mark, unmark } = useFaults()
  const image = useProfileImage()
  const { isBusy, run } = useBusy()
  const latest = useRef(entered)
  latest.current = entered
  const savedCountry = useCountry(user && savedField(user, 'country'))

  const editableFields = definitions.filter(field => field.editable && field.show_in_app)

  function change(name: FieldName, value: unknown) {
    setEntered(current => ({ ...current, fields: { ...current.fields, [name]: value } }))
    unmark(name)
  }
  function changeCustomField(key: string, value: unknown) {
    setEntered(current => ({ ...current, customFields: { ...current.customFields, [key]: value } }))
    unmark(key)
  }

  /** Some can only be switched on by a customer with an e-mail address. */
  function switchCustomField(field: CustomUserField, isOn: boolean) {
    if (!isOn || isCustomUserFieldRequirementFulfilled(field, { email: user && currentField(user, entered, 'email') }, user)) {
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
    else onClose?.()
  }

  async function send(drawn: DrawnFields) {
    const before = getUser(store.getState())!
    const update = { user: before, entered: latest.current, drawn: drawn.fields, definitions: editableFields }
    try {
      const answer: any = await dispatch(updateProfile(createUpdate({ ...update, image: image.updatedImage?.data }), before))
      const email = answer?.payload?.data?.attributes?.email ?? emailOf(before)
      if (email !== emailOf(before)) tellNewEmail(email)
      setEntered(nothingEntered)
      image.forget()
      leave()
    } catch (error) {
      console.log('The profile was not changed')
      mark(alertRefusal(error))
    }
  }

  function save(drawn: DrawnFields) {
    if (!user || isBusy) return
    const form = { user, entered, drawn: drawn.fields, definitions: drawn.customFields, settings }
    const fault = findFault(form)
    mark(fault ? { [fault.name]: fault.message } : {})
    if (fault) return showAlert(fault.title, fault.message)
    if (!sendsUnchanged && !image.updatedImage && !hasChanges(user, entered, drawn.customFields)) return leave()
    const provider = loginProviderOf(user)
    const email = drawn.fields.includes('email') && currentField(user, entered, 'email')
    if (provider && email && email !== emailOf(user)) confirmNewEmail(provider, () => run(() => send(drawn)))
    else run(() => send(drawn))
  }

  return {
    user,
    settings,
    /** Those of the client's own fields that the customer may change. */
    editableFields,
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
    /** The picked photo, which goes along with the next save. */
    updatedImage: image.updatedImage,
    pickImage: () => void image.change(false),
  }
}

export type ProfileForm = ReturnType<typeof useProfileForm>
