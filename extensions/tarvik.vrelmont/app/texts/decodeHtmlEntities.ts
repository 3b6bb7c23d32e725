const characters = new Map([
  ['amp', '&'],
  ['apos', "'"],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['nbsp', '\u00a0'],
])

/** For plain texts that the server wrote for a page. Other entities stay as they are. */
export const decodeHtmlEntities = (text: string): string =>
  text.replace(/&([a-z]+);/gi, (entity, name: string) => characters.get(name.toLowerCase()) ?? entity)
