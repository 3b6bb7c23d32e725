/** The texts of an extension as the table of texts holds them: by language, under the extension's id. */
export const byLocale = (extensionId: string, tables: Record<string, object>): Record<string, Record<string, object>> =>
  Object.fromEntries(Object.entries(tables).map(([locale, texts]) => [locale, { [extensionId]: texts }]))
