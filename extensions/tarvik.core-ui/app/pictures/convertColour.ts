const transparent = /rgba?\((\d+), (\d+), (\d+), (\d*\.?\d+)\)/

/** Returns the opaque colour that a transparent one looks like on a white or black background. */
export function convertToSolidColor(colour: string, background = 'white'): string {
  const found = transparent.exec(colour)
  if (!found) {
    console.warn('Invalid RGBA color string')
    return colour
  }
  const [red, green, blue, alpha] = found.slice(1).map(Number) as [number, number, number, number]
  const behind = background === 'black' ? 0 : 255
  const mixed = [red, green, blue].map(channel => Math.round((1 - alpha) * behind + alpha * channel))
  return `rgb(${mixed.join(', ')})`
}

export function rgbStringToHex(colour: string): string {
  const channels = colour.match(/\d+/g) ?? []
  if (channels.length !== 3) {
    console.warn('Invalid RGB input string format. Expected format: "rgb(r,g,b)"')
    return colour
  }
  return `#${channels.map(channel => Number(channel).toString(16).padStart(2, '0')).join('')}`
}
