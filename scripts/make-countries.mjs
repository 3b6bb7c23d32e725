// node scripts/make-countries.mjs: generates the country names and calling codes of @app/device/countries.
import { readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js/min'
import { root } from './install.mjs'

const languages = ['deu', 'fra', 'hrv', 'ita', 'nld', 'por', 'spa']
const countries = JSON.parse(readFileSync(createRequire(import.meta.url).resolve('world-countries/countries.json'), 'utf8'))

const rows = countries
  .sort((a, b) => a.cca2.localeCompare(b.cca2))
  .map(({ cca2, name, translations }) => {
    const callingCode = isSupportedCountry(cca2) ? getCountryCallingCode(cca2) : ''
    const names = languages.map(language => translations[language]?.common ?? '')
    // Empty if the name is the same as the common one, as it is in many languages.
    return [cca2, callingCode, name.common, ...names.map(text => (text === name.common ? '' : text))].join('|')
  })

writeFileSync(
  join(root, 'platform/device/countries/countryRows.ts'),
  `// Written by scripts/make-countries.mjs. Country, calling code, common name, then the names in these languages.
export const languages = [${['common', ...languages].map(language => `'${language}'`).join(', ')}]

export const countryRows = \`${rows.join('\n')}\`
`,
)
