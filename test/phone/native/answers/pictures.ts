import { type Surroundings, send } from './network'

/** Reads the size of a PNG or JPEG from its header. */
function readSize(content: Buffer) {
  if (content.toString('latin1', 1, 4) === 'PNG') return { width: content.readUInt32BE(16), height: content.readUInt32BE(20) }
  for (let at = 2; content[at] === 0xff; at += 2 + content.readUInt16BE(at + 2)) {
    const isFrame = content[at + 1] >= 0xc0 && content[at + 1] <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(content[at + 1])
    if (isFrame) return { width: content.readUInt16BE(at + 7), height: content.readUInt16BE(at + 5) }
  }
  throw new Error('This is not a PNG or JPEG')
}

/**
 * Returns the real size of a picture from the server. Pictures in the bundle count as square, because no screen needs their size.
 */
export const sizeOfPicture = async (uri: string, surroundings: Surroundings) =>
  uri.startsWith('http') ? readSize((await send({ url: uri }, surroundings)).body) : { width: 100, height: 100 }
