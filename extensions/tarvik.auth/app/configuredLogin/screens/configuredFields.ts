import type { AnyProps } from '@app/kit'
import { settingNameOf } from '../../fields/profileFields'
import { isVisible, type Visibility, type VisibilityData } from '../fields/visibility'

interface Node {
  name?: string
  props?: AnyProps & Visibility
}

const isCustomField = (children: unknown) => ([children].flat()[0] as Node | undefined)?.props?.isCustomField === true

/**
 * Returns the fields that a configured screen has inside a `VisibilityControl`, by their names in the settings ("name",
 * "custom_fields.club"). With `data`, leaves out the fields whose conditions aren't met.
 */
export function findConfiguredFields(tree: unknown, data?: VisibilityData): string[] {
  if (Array.isArray(tree)) return [...new Set(tree.flatMap(node => findConfiguredFields(node, data)))]
  const { name, props } = (tree ?? {}) as Node
  if (name === 'VisibilityControl' && props) {
    if (data && !isVisible(props, data)) return []
    if (props.name) return [isCustomField(props.children) ? `custom_fields.${props.name}` : settingNameOf(String(props.name))]
  }
  return props?.children ? findConfiguredFields(props.children, data) : []
}
