import type { AnyProps } from '@app/kit'
import { settingNameOf } from '../../fields/profileFields'
import { isVisible, type Visibility, type VisibilityData } from '../fields/visibility'

interface Node {
  name?: string
  props?: AnyProps & Visibility
}

const isCustomField = (children: unknown) => ([children].flat()[0] as Node | undefined)?.props?.isCustomField === true

/**
 * Returns the names of a screen's fields, such as "custom_fields.club". Only finds fields inside a `VisibilityControl`. With
 * `data`, leaves out those whose conditions aren't met.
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

/** Returns whether a screen asks for a password, even outside a `VisibilityControl`. */
export function hasPassword(tree: unknown): boolean {
  if (Array.isArray(tree)) return tree.some(hasPassword)
  const { props } = (tree ?? {}) as Node
  return props?.name === 'password' || Boolean(props?.children && hasPassword(props.children))
}
