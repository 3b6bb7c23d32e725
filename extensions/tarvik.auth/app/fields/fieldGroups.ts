import type { AnyProps } from '@app/kit'
import type { Condition } from 'brivola.application/app/customer/types'

export interface SignupAttribute {
  key: string
  /** "custom_user_field" for one of the client's own fields, undefined for a profile field. */
  type?: string
  description?: string
  /** Settings for the field's appearance. Only the grouped registration uses them. */
  props?: AnyProps
}

export interface SignupGroup {
  title?: string
  description?: string
  /** The key of the group's layout. */
  componentKey?: string
  attributes: SignupAttribute[]
  /** True if no field of the group is required. */
  hideRequiredHint?: boolean
}

/** The client's settings for a single field. */
export interface FieldLook {
  /** Replaces the app's label. */
  label?: string
  injectedStyle?: { fieldContainer?: object }
  /** Plain text, shown above a password. */
  description?: string
  /** HTML, shown below a password. */
  footer_html?: string
  keyboardType?: string
  allowedCountryCodes?: string[]
}

/** The client's arrangement of a group's fields. It comes from the server, so any part may be missing or malformed. */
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

/**
 * Arranges a group's fields by the client's layout, and leaves out fields whose conditions fail. Without a layout, returns all
 * fields.
 */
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
