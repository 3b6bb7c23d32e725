/**
 * Inserts code before a line of a generated file, once. Throws if there is no such line, because nobody would notice the missing
 * code.
 */
module.exports = function insertCode(contents, line, code) {
  if (contents.includes(code)) return contents
  if (!line.test(contents)) throw new Error(`The generated project has no line ${line}, before which this code belongs:\n${code}`)
  return contents.replace(line, found => code + found)
}
