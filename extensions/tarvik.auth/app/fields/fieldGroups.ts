import type { AnyProps } from '@app/kit'
import type { Condition } from 'brivola.application/app/customer/types'

export interface SignupAttribute {
  key: string
  /** "custom_user_field", or nothing for a field of the profile. */
  type?: string
  description?: string
  /** How the registration in steps shows the field. */
  props?: AnyProps
}

export interface SignupGroup {
  title?: string
  description?: string
  /** Names the arrangement of the group's fields. */
  componentKey?: string
  attributes: SignupAttribute[]
  /** No field of the group is required. */
  hideRequiredHint?: boolean
}

/** What a client may say of a single field. */
export interface FieldLook {
  /** In place of the app's own name for the field. */
  label?: string
  injectedStyle?: { fieldContainer?: object }
  /** Plain text above a password. */
  description?: string
  /** HTML below a password. */
  footer_html?: string
  keyboardType?: string
  allowedCountryCodes?: string[]
}

/** How the client arranges the fields of a group: from outside, so nothing in it is certain. */
export interface GroupLayout {
  key?: string
  props?: { children?: Block[] }
}
interface Block {
  layout?: 'row' | 'column'
  components?: { props?: FieldLook & { key?: string }; requirements?: Condition[] }[]
}

export interface PlacedField {
  attribute: SignupAttribute
  look: FieldLook
}
interface PlacedBlock {
  isRow: boolean
  fields: PlacedField[]
}

const listOf = <Item>(value: Item[] | undefined): Item[] => (Array.isArray(value) ? value.filter(Boolean) : [])

/** The group's fields as the client arranges them, without those whose conditions aren't met; else one below the other. */
export function arrangeGroup(
  { attributes, componentKey }: SignupGroup,
  layouts: GroupLayout[],
  isAnyMet: (conditions: Condition[]) => boolean,
): PlacedBlock[] {
  const placed = (attribute: SignupAttribute, props: FieldLook = attribute.props ?? {}): PlacedField => ({
    attribute,
    look: { description: attribute.description, ...props },
  })
  const layout = componentKey && listOf(layouts).find(({ key }) => key === componentKey)
  if (!layout) return [{ isRow: false, fields: attributes.map(attribute => placed(attribute)) }]

  return listOf(layout.props?.children).map(({ layout: direction, components }) => ({
    isRow: direction === 'row',
    fields: listOf(components)
      .filter(({ requirements }) => !listOf(requirements).length || isAnyMet(listOf(requirements)))
      .flatMap(({ props }) => {
        const attribute = attributes.find(({ key }) => key === props?.key)
        return attribute ? [placed(attribute, props)] : []
      }),
  }))
}
