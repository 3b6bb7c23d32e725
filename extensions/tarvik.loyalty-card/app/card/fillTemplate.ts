/** Puts the value in the template's first place for it; a template without one counts as none. */
export const fillTemplate = (template: unknown, place: string, value: string): string | undefined =>
  typeof template === 'string' && template.includes(place) ? template.replace(place, () => value) : undefined
