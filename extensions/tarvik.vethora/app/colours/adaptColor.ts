interface Colour {
  channels: number[]
  alpha?: number
}

const thousandths = (value: number) => Math.round(value * 1000) / 1000

function readFunction(text: string): Colour | undefined {
  const [, numbers] = /^rgba?\(([^)]*)\)?$/.exec(text) ?? []
  const parts = numbers?.split(',').map(part => Number.parseFloat(part)) ?? []
  if (parts.length < 3 || parts.length > 4 || parts.some(Number.isNaN)) return undefined
  const [red, green, blue, alpha] = parts as [number, number, number, number?]
  return { channels: [red, green, blue].map(Math.trunc), alpha }
}

function readHex(text: string): Colour | undefined {
  if (!/^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i.test(text)) return undefined
  const digits = text.length <= 5 ? text.slice(1).replace(/./g, '$&$&') : text.slice(1)
  const bytes = digits.match(/../g)!.map(pair => Number.parseInt(pair, 16))
  return { channels: bytes.slice(0, 3), alpha: bytes.length === 4 ? thousandths(bytes[3]! / 255) : undefined }
}

const hexByte = (value: number) => Math.round(value).toString(16).padStart(2, '0')

/** Returns a shade of a hex or RGB colour: an `amount` of 1 gives white, -1 gives black. */
export function adaptColor(amount: number, colour: unknown): string | undefined {
  if (typeof colour !== 'string' || !(amount >= -1 && amount <= 1)) return undefined
  const isHex = colour.startsWith('#')
  const read = isHex ? readHex(colour) : readFunction(colour)
  if (!read) return undefined
  const target = amount < 0 ? 0 : 255
  const weight = Math.abs(amount)
  const shaded = read.channels.map(channel => Math.round(Math.sqrt((1 - weight) * channel ** 2 + weight * target ** 2)))
  const { alpha } = read
  if (isHex) return `#${shaded.map(hexByte).join('')}${alpha === undefined ? '' : hexByte(alpha * 255)}`
  return alpha === undefined ? `rgb(${shaded.join(',')})` : `rgba(${[...shaded, thousandths(alpha)].join(',')})`
}
