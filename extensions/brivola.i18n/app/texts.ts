import { I18n } from './I18n'

type Plural = { one: string; other: string; zero?: string }

/** Every path of a table of texts, "offlineAlert.title" and the like; the forms of a plural count as one text. */
export type TextKey<Table> = {
  [Name in keyof Table & string]: Table[Name] extends string | Plural ? Name : `${Name}.${TextKey<Table[Name]>}`
}[keyof Table & string]

/** The texts of one extension: a misspelt key does not compile. */
export function createTexts<Table extends object>(extensionId: string) {
  return (key: TextKey<Table>, values?: Record<string, unknown>): string => I18n.t(`${extensionId}.${key}`, values)
}
