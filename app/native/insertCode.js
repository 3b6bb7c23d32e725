/** Puts code before a line of a made file, once. Without the line the app would be built without a word, and lack what the code does. */
module.exports = function insertCode(contents, line, code) {
  if (contents.includes(code)) return contents
  if (!line.test(contents)) throw new Error(`The made project lacks ${line}, before which this belongs:\n${code}`)
  return contents.replace(line, found => code + found)
}
