import { readPath } from '@app/resources'
import { anyRecord, listOf, recordOf, text, type ValueOf } from '@app/settings/readers'
import type { AuthSettings } from '@app/settings/server'
import { readCustomField } from 'brivola.application/app/customer/customFields'
import type { CustomUserField, UserProfile } from 'brivola.application/app/customer/types'
import { type FieldName, fieldsNamed } from 'tarvik.auth/app/fields/profileFields'
import { profileFormFields, shortAddress } from 'tarvik.auth/app/profile/profileFormFields'
import { isSatisfyingRequirements } from '../account/isSatisfyingRequirements'

/** Reads the client's settings for one field of the form. */
const readLook = recordOf({ label: text, keyboardType: text, allowedCountryCodes: listOf(text) })
export type FieldLook = ValueOf<typeof readLook>

export type PlacedField = { look: FieldLook } & (
  | { kind: 'field'; name: FieldName }
  | { kind: 'custom'; field: CustomUserField }
  | { kind: 'address'; names: FieldName[] }
  | { kind: 'picture' }
  | { kind: 'component'; name: string; props: object }
)
interface Group {
  isRow: boolean
  fields: PlacedField[]
}
export interface Section {
  title?: string
  groups: Group[]
}

interface FormContext {
  user: UserProfile
  settings: AuthSettings
  canChangeEmail: boolean
  customFields: CustomUserField[]
  /** Names of the components that clients can place among the fields. */
  components: string[]
}

/** Returns whether the customer can change a field. By default, only the first and last name can be changed. */
export function isEditable(name: FieldName, { settings, canChangeEmail }: Pick<FormContext, 'settings' | 'canChangeEmail'>) {
  if (name === 'email') return canChangeEmail
  if (name === 'first_name' || name === 'last_name') return settings.attributes?.name?.editable ?? true
  return settings.attributes?.[name]?.editable === true
}

/** Names of the fields that clients can place in the form. */
const placeable: string[] = [...profileFormFields.classic, 'state']

function placeField(key: string, look: FieldLook, context: FormContext): PlacedField[] {
  if (key === 'profile_picture') return [{ kind: 'picture', look }]
  if (key === 'address') {
    return shortAddress.every(name => isEditable(name, context)) ? [{ kind: 'address', names: shortAddress, look }] : []
  }
  const [name] = placeable.includes(key) ? fieldsNamed(key) : []
  return name && isEditable(name, context) ? [{ kind: 'field', name, look }] : []
}

/** Reads a list of components from the layout that the client has configured for the form. Invalid entries are dropped. */
const partsOf = (value: unknown) => listOf(anyRecord)(value) ?? []

type Node = ReturnType<typeof partsOf>[number]

function isMeantFor({ requirements }: Node, user: UserProfile): boolean {
  const read = (path: string) => {
    const [source, ...rest] = path.split('.')
    if (source === 'user') return readPath(user, rest.join('.')) ?? ''
    return source === 'custom_user_field' ? (readCustomField(user, rest.at(-1) ?? '') ?? '') : ''
  }
  return isSatisfyingRequirements(requirements, read)
}

function placeNode({ name, props }: Node, context: FormContext): PlacedField[] {
  const { key = '', type } = props ?? {}
  const look = readLook(props) ?? {}
  if (context.components.includes(name)) return [{ kind: 'component', name, props: props ?? {}, look: {} }]
  if (type !== 'custom_user_field') return placeField(String(key), look, context)
  const field = context.customFields.find(one => one.key === key)
  return field ? [{ kind: 'custom', field, look }] : []
}

export const placedIn = (sections: Section[]): PlacedField[] =>
  sections.flatMap(({ groups }) => groups.flatMap(({ fields }) => fields))

const hasHouseNumber = (sections: Section[]) =>
  placedIn(sections).some(one => one.kind === 'field' && one.name === 'street_number')

/** Adds the house number after the street, unless the client has placed it elsewhere. Customers who move change both. */
function withHouseNumber(sections: Section[], context: FormContext): Section[] {
  if (hasHouseNumber(sections) || !isEditable('street_number', context)) return sections
  function extend(placed: PlacedField): PlacedField[] {
    if (placed.kind === 'address') return [{ ...placed, names: ['street', 'street_number', 'city_code', 'city'] }]
    const isStreet = placed.kind === 'field' && placed.name === 'street'
    return isStreet ? [placed, { kind: 'field', name: 'street_number', look: {} }] : [placed]
  }
  const extendGroup = (group: Group): Group => ({ ...group, fields: group.fields.flatMap(extend) })
  return sections.map(section => ({ ...section, groups: section.groups.map(extendGroup) }))
}

/**
 * Returns the form's sections, as the client has configured them. If the configuration contains no known field, returns the
 * default fields in a single column.
 */
export function arrangeForm(components: unknown, context: FormContext): Section[] {
  const whole = placeSections(components, context, () => true)
  if (placedIn(whole).length) {
    const shown = placeSections(components, context, node => isMeantFor(node, context.user))
    // If the client hides the house number from some customers, only those who have one need it.
    const canLackNumber = hasHouseNumber(whole) && !context.user.address?.street_number
    return canLackNumber ? shown : withHouseNumber(shown, context)
  }
  const customFields = context.customFields.map((field): PlacedField => ({ kind: 'custom', field, look: {} }))
  const fields = [...profileFormFields.material.flatMap(key => placeField(key, {}, context)), ...customFields]
  return withHouseNumber([{ groups: [{ isRow: false, fields }] }], context)
}

function placeSections(components: unknown, context: FormContext, isShown: (node: Node) => boolean): Section[] {
  return partsOf(components)
    .filter(({ name }) => String(name).toLowerCase() === 'section')
    .map(({ props }) => ({
      title: typeof props?.title === 'string' ? props.title : undefined,
      groups: partsOf(props?.children).map(group => ({
        isRow: group.layout === 'row',
        fields: partsOf(group.components)
          .filter(isShown)
          .flatMap(node => placeNode(node, context)),
      })),
    }))
}
