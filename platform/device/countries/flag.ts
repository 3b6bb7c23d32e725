/** The flag as an emoji: two letters out of the row of "regional indicators". */
export const flag = (code: string): string =>
  /^[a-z]{2}$/i.test(code)
    ? String.fromCodePoint(...[...code.toUpperCase()].map(letter => 0x1f1e6 + letter.charCodeAt(0) - 65))
    : ''
