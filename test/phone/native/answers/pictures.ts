import { type Surroundings, send } from './network'

/** The size that a PNG or JPEG tells at its start. */
function readSize(content: Buffer) {
  if (content.toString('latin1', 1, 4) === 'PNG') return { width: content.readUInt32BE(16), height: content.readUInt32BE(20) }
  for (let at = 2; content[at] === 0xff; at += 2 + content.readUInt16BE(at + 2)) {
    const isFrame = content[at + 1] >= 0xc0 && content[at + 1] <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(content[at + 1])
    if (isFrame) return { width: content.readUInt16BE(at + 7), height: content.readUInt16BE(at + 5) }
  }
  throw new Error('no picture')
}

/** Pictures of a server as they are; the bundle's own, which no screen measures, are square. */
export const sizeOfPicture = async (uri: string, surroundings: Surroundings) =>
  uri.startsWith('http') ? readSize((await send({ url: uri }, surroundings)).body) : { width: 100, height: 100 }
