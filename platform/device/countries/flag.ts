/**
 * Returns the emoji of a country's flag. It consists of two special letters ("regional indicators"), one for each letter of the
 * code.
 */
export const flag = (code: string): string =>
  /^[a-z]{2}$/i.test(code)
    ? String.fromCodePoint(...[...code.toUpperCase()].map(letter => 0x1f1e6 + letter.charCodeAt(0) - 65))
    : ''
