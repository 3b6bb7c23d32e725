/** Asked for before the first request leaves: the package would also work out how every language writes its numbers. */
export const languageTag = (): string | null => navigator.languages?.[0] ?? navigator.language ?? null
