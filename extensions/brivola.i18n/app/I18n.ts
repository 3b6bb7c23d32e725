import { I18n as Library } from 'i18n-js'

/** The one object through which every text is looked up. */
export const I18n = new Library()

const placeholder = /\{\{(.*?)\}\}/g

// The library's own step also replaces "%{name}", which is a text like any other here, and stumbles over a "$" in a value.
I18n.interpolate = (_, text, values) => text.replace(placeholder, (_match, name) => String(values[name] ?? ''))

// A key without a text shows nothing; several screens test for it.
I18n.missingTranslation.register('nothing', () => null as unknown as string)
I18n.missingBehavior = 'nothing'
