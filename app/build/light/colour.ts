import { processColor } from 'react-native'

/** The few changes that navigation makes to colours, in place of a library that knows every colour space. */
class Colour {
  constructor(
    private readonly channels: number[],
    private readonly opacity: number,
  ) {}

  alpha(): number
  alpha(opacity: number): Colour
  alpha(opacity?: number) {
    return opacity === undefined ? this.opacity : new Colour(this.channels, opacity)
  }

  fade = (share: number) => this.alpha(this.opacity * (1 - share))

  /** Takes a share of the lightness and keeps hue and saturation. */
  darken(share: number) {
    const lightness = (Math.max(...this.channels) + Math.min(...this.channels)) / 2
    const darker = lightness * (1 - share)
    const range = (value: number) => Math.min(value, 255 - value)
    const contrast = range(lightness) ? range(darker) / range(lightness) : 0
    return new Colour(
      this.channels.map(channel => darker + (channel - lightness) * contrast),
      this.opacity,
    )
  }

  mix = (other: Colour, share: number) =>
    new Colour(
      this.channels.map((channel, at) => channel * (1 - share) + other.channels[at]! * share),
      this.opacity * (1 - share) + other.opacity * share,
    )

  /** As bright as the eye sees it: most of it is green. */
  isDark = () => this.channels[0]! * 0.2126 + this.channels[1]! * 0.7152 + this.channels[2]! * 0.0722 < 128
  isLight = () => !this.isDark()

  rgb = () => this
  toString = () => `rgba(${this.channels.map(Math.round).join(', ')}, ${this.opacity})`
  string = this.toString
  hex = this.toString
}

export default function readColour(text: string): Colour {
  const argb = Number(processColor(text) ?? 0)
  return new Colour([(argb >> 16) & 255, (argb >> 8) & 255, argb & 255], (argb >>> 24) / 255)
}
