/**
 * Stands in for a package with the plural forms of all languages, see `metro.config.js`: the library of texts imports it
 * for this one. It serves the languages of the app's texts, which know "one" and "other".
 */
export const en = (count: number | string): 'one' | 'other' => (String(count) === '1' ? 'one' : 'other')
