import type { CustomUserField } from '../state/types'

export interface Choice {
  value: string
  title: string
  default?: boolean
}

export const PLACEHOLDER = 'placeholder'

/** The choices as they are offered: without a default one, the list begins with the placeholder. */
export function choicesOf(field: CustomUserField, placeholder: string): Choice[] {
  const choices: Choice[] = field.metadata?.choices ?? []
  if (choices.some(choice => choice.default === true)) return choices
  const rest = choices[0]?.value === PLACEHOLDER ? choices.slice(1) : choices
  return [{ value: PLACEHOLDER, title: placeholder }, ...rest]
}

/** Switches and lists have a value from the start. */
export function initialCustomValues(fields: CustomUserField[], placeholderOf: (field: CustomUserField) => string) {
  const switches = fields
    .filter(({ type }) => type === 'bool')
    .map(({ key, metadata }) => [key, typeof metadata?.default === 'boolean' ? metadata.default : false])
  const lists = fields
    .filter(({ type, metadata }) => type === 'select' && Array.isArray(metadata?.choices))
    .map(field => {
      const choices = choicesOf(field, placeholderOf(field))
      return [field.key, choices.find(choice => choice.default === true) ?? choices[0]]
    })
  return Object.fromEntries([...switches, ...lists])
}
