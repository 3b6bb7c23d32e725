import { type AnyProps, View } from '@app/kit'
import { getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useMemo, useState } from 'react'
import { openDocument } from 'tarvik.vrelmont/app/links/openPage'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { hasInput } from '../../fields/customUserFields'
import { findChoice, offeredChoices } from '../../fields/offeredChoices'
import { settingNameOf } from '../../fields/profileFields'
import { getAllRegistrationScreens } from '../../profile/askedFields'
import { isFieldRequired } from '../../profile/conditions'
import { getMissingAuthData, hasAttribute, hasCustomField } from '../../profile/missingData'
import { isProfilingEnabled } from '../../profile/progressiveProfiling'
import { isPlaceholder } from '../../state/readUserFields'
import { answersOf, type LoginFlowFieldSettings } from '../form/flowForm'
import { FieldSettingsContext, useFormState } from '../form/useField'
import { readSteps, selectCustomFieldSettings, selectLoginFlowScreens, selectUserFieldSettings } from '../screens/selectScreens'
import { useFlowScreen, useIsLocked } from '../step'
import { getUserFieldTranslation } from '../texts'
import { offeredGenders } from './choices'

interface FieldControlProps {
  /** The name of a profile field, or the key of one of the client's own fields. */
  name?: string
  isUserField?: boolean
  isCustomField?: boolean
  /** Overrides the client's settings for the field. */
  settings?: LoginFlowFieldSettings
  htmlDescriptionProps?: object
  isEditMode?: boolean
  label?: string
  children?: ReactNode
  [inputProp: string]: unknown
}

/** Returns whether a signed-in customer must fill in the field. Fields with the setting `ask_after_login` are optional. */
function isMandatory(name: string, isUserField?: boolean, settings: LoginFlowFieldSettings = {}): boolean {
  const { userAttributes = [], customUserFields = [] } = getMissingAuthData(getStore().getState())
  const isMissing = isUserField ? userAttributes.includes(settingNameOf(name)) : customUserFields.includes(name)
  return isMissing && !isProfilingEnabled(settings)
}

/**
 * Returns whether to leave out a field of a registration step, because a signed-in customer's profile already has it. Only
 * customers with an anonymous account choose a password: otherwise, it would replace their current one.
 */
function isKnown(name: string, isUserField: boolean, step: string): boolean {
  const state = getStore().getState()
  const user = getUser(state)
  if (!user || !getAllRegistrationScreens(selectLoginFlowScreens(state)).includes(step)) return false
  if (!isUserField) return hasCustomField(user, name)
  if (settingNameOf(name) === 'password') return !isDeviceUser(user)
  // With an anonymous account, the first step opens even if nothing in it is missing. Without these fields, it could be empty.
  return hasAttribute(user, name) && (!isDeviceUser(user) || readSteps().includes(step))
}

function useFieldSettings({ name = '', isUserField, settings, isEditMode }: FieldControlProps) {
  const stored = useSelector(state => (isUserField ? selectUserFieldSettings : selectCustomFieldSettings)(state, name))
  const [mandatory] = useState(() => !isEditMode && isMandatory(name, isUserField, stored as LoginFlowFieldSettings))
  return useMemo(() => {
    const found = (settings ?? stored) as LoginFlowFieldSettings | undefined
    return mandatory && !settings ? { ...found, required: true, required_conditions: undefined } : found
  }, [settings, stored, mandatory])
}

/** Converts a field's settings to props of its input. */
function describe(key: string, isUserField: boolean, settings: LoginFlowFieldSettings = {}, isRequired: boolean) {
  if (isUserField) {
    return {
      label: getUserFieldTranslation(key),
      placeholder: getUserFieldTranslation(key, 'placeholders'),
      ...(key === 'gender' && { genders: offeredGenders(isRequired) }),
    }
  }
  const { name = '', type, metadata = {} } = settings
  const { placeholder = '', default: defaultValue, shop_category_id: category, max_length: maxLength } = metadata
  const described = { label: name, placeholder, defaultValue }
  if (type === 'location' && category) return { ...described, queryParams: { category } }
  if (type === 'text' && maxLength) return { ...described, maxLength }
  if (type !== 'select') return described
  // Leaves out the option "nothing chosen", because the field already shows a text for that.
  const offered = offeredChoices({ metadata, required: isRequired }).filter(({ value }) => !isPlaceholder(value))
  const options = offered.map(({ title, value }) => ({ label: title, value }))
  const preset = findChoice(offered, defaultValue) ?? offered.find(choice => choice.default === true)
  return { ...described, options, defaultValue: preset?.value }
}

/** Shows a field if the client asks for it. The child is the input. It gets the field's label and settings. */
export function FieldControl(props: FieldControlProps) {
  const {
    name = '',
    isUserField = false,
    isCustomField,
    settings: _,
    htmlDescriptionProps,
    isEditMode,
    label,
    children,
    ...rest
  } = props
  const { testID, openBottomSheet, closeBottomSheet, ...inputProps } = rest
  const input = Children.toArray(children).find(child => isValidElement(child)) as ReactElement<AnyProps> | undefined
  const key: string = input?.props.name || (isCustomField ? `custom_fields.${name}` : name)
  const settings = useFieldSettings(props)
  const [user] = useState(() => getUser(getStore().getState()))
  const { configurationKey } = useFlowScreen()
  const [isLeftOut] = useState(() => isKnown(name, isUserField, configurationKey))
  const isRequired = useFormState(form => Boolean(settings && isFieldRequired(settings, answersOf(form), user)))
  const isAskedFor = settings && (isEditMode ? settings.editable : isRequired || isProfilingEnabled(settings))
  // Hides fields that can never be filled in, such as a list without options: they would block the customer.
  const isShown = Boolean(isAskedFor && (!settings.type || hasInput(settings as CustomUserField)))

  if (!input || !isShown || isLeftOut) return null
  const described = describe(key, isUserField, settings, isRequired)
  const text = label || described.label
  const marked = text && isRequired ? `${text}*` : text
  return (
    <>
      <FieldSettingsContext.Provider value={settings}>
        {cloneElement(input, { ...inputProps, ...described, label: marked, ...input.props, name: key })}
      </FieldSettingsContext.Provider>
      {!isUserField && <Description html={settings?.metadata?.description} {...htmlDescriptionProps} />}
    </>
  )
}

function Description({ html, ...props }: { html?: string }) {
  const isLocked = useIsLocked()
  if (!html) return null
  const open = (url: string) => {
    if (!isLocked) openDocument({ url })
  }
  return (
    <View style={{ marginBottom: 20 }}>
      <VrelHtml
        html={html}
        styleName=""
        customTagStyles={{ a: { opacity: isLocked ? 0.8 : 1 } }}
        customHandleLinkPress={open}
        {...props}
      />
    </View>
  )
}
