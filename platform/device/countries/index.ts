import { countryRows, languages } from './countryRows'

export { flag } from './flag'

/** `cca2` is the two-letter country code. `callingCode` is written without "+". It is empty for places such as Antarctica. */
export type Country = { cca2: string; name: string; callingCode: string[] }

type Row = { callingCode: string; names: string[] }

let table: Map<string, Row> | undefined

/** The table is only parsed when it is first needed, because customers rarely open a list of countries. */
function rows() {
  table ??= new Map(
    countryRows.split('\n').map(line => {
      const [cca2, callingCode, ...names] = line.split('|')
      return [cca2, { callingCode, names }]
    }),
  )
  return table
}

const nameOf = ({ names }: Row, language: string) => names[languages.indexOf(language)] || names[0]

/**
 * Returns the countries with these codes, or all countries if the list is empty, sorted by name. Languages are "common"
 * (English), "deu", "fra", "hrv", "ita", "nld", "por" and "spa". For any other language, the names are English.
 */
export function countries(codes: string[], language: string): Country[] {
  // `localeCompare` isn't used, because it creates a new collator for each pair of names, which is slow on phones.
  const { compare } = new Intl.Collator()
  const requested = codes.length ? new Set(codes.map(code => code.toUpperCase())) : undefined
  return [...rows()]
    .filter(([cca2]) => !requested || requested.has(cca2))
    .map(([cca2, row]) => ({ cca2, name: nameOf(row, language), callingCode: row.callingCode ? [row.callingCode] : [] }))
    .sort((a, b) => compare(a.name, b.name))
}

export function countryName(code: string, language: string): string | undefined {
  const row = rows().get(code.toUpperCase())
  return row && nameOf(row, language)
}

export const callingCode = (code: string): string | undefined => rows().get(code.toUpperCase())?.callingCode || undefined
