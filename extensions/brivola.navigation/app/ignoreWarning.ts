/** Keeps a library's warning out of the log of development builds. The log box of phones has no browser form. */
export function ignoreWarning(text: string) {
  if (!__DEV__) return
  const { warn } = console
  console.warn = (...values) => {
    if (!String(values[0]).includes(text)) warn(...values)
  }
}
