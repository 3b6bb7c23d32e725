import type { AnyProps } from '@app/kit'
import { settingNameOf } from '../../fields/profileFields'
import { isVisible, type Visibility, type VisibilityData } from '../fields/visibility'

interface Node {
  name?: string
  props?: AnyProps & Visibility
}

const isCustomField = (children: unknown) => ([children].flat()[0] as Node | undefined)?.props?.isCustomField === true

/**
 * Returns the fields that a configured screen asks for, by their names in the settings ("name", "custom_fields.club"). If a
 * `situation` is given, leaves out the fields that are hidden in it.
 */
export function findConfiguredFields(tree: unknown, situation?: VisibilityData): string[] {
  if (Array.isArray(tree)) return [...new Set(tree.flatMap(node => findConfiguredFields(node, situation)))]
  const { name, props } = (tree ?? {}) as Node
  if (name === 'VisibilityControl' && props) {
    if (situation && !isVisible(props, situation)) return []
    if (props.name) return [isCustomField(props.children) ? `custom_fields.${props.name}` : settingNameOf(String(props.name))]
  }
  return props?.children ? findConfiguredFields(props.children, situation) : []
}
