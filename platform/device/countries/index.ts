import { countryRows, languages } from './countryRows'

export { flag } from './flag'

/** `cca2`: the code in two capitals; `callingCode`: digits without "+", none for uninhabited places. */
export type Country = { cca2: string; name: string; callingCode: string[] }

type Row = { callingCode: string; names: string[] }

let table: Map<string, Row> | undefined

/** Cut into rows at the first question: most starts of the app never ask. */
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
 * The countries with these codes, or all when there is none, by name.
 * Languages: "common" (English), "deu", "fra", "hrv", "ita", "nld", "por", "spa"; any other gives the common names.
 */
export function countries(codes: string[], language: string): Country[] {
  // `localeCompare` makes a new one for each pair, which phones take long for.
  const { compare } = new Intl.Collator()
  const wanted = codes.length ? new Set(codes.map(code => code.toUpperCase())) : undefined
  return [...rows()]
    .filter(([cca2]) => !wanted || wanted.has(cca2))
    .map(([cca2, row]) => ({ cca2, name: nameOf(row, language), callingCode: row.callingCode ? [row.callingCode] : [] }))
    .sort((a, b) => compare(a.name, b.name))
}

export function countryName(code: string, language: string): string | undefined {
  const row = rows().get(code.toUpperCase())
  return row && nameOf(row, language)
}

export const callingCode = (code: string): string | undefined => rows().get(code.toUpperCase())?.callingCode || undefined
