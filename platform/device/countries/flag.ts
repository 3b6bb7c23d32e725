/** Returns the flag emoji, which consists of two "regional indicator" letters. */
export const flag = (code: string): string =>
  /^[a-z]{2}$/i.test(code)
    ? String.fromCodePoint(...[...code.toUpperCase()].map(letter => 0x1f1e6 + letter.charCodeAt(0) - 65))
    : ''
