import { icons } from 'lucide'

/** `lucide` names its outlines in capitals: "map-pin" is `MapPin`. */
const nameOf = (name: string) => name.replace(/(?:^|-)(\w)/g, (_, first: string) => first.toUpperCase())

/** The shapes of an icon of 24 × 24 as SVG. */
const outlineOf = (name: string): string =>
  icons[nameOf(name) as keyof typeof icons]
    .map(([tag, attributes]) => {
      const written = Object.entries(attributes).map(([attribute, value]) => `${attribute}="${value}"`)
      return `<${tag} ${written.join(' ')}/>`
    })
    .join('')

/** The icon drawn with a line of two units, `size` wide. */
export const drawnOutline = (name: string, size: number, { stroke = '#000', fill = 'none', x = 0, y = 0 } = {}): string =>
  `<g transform="translate(${x} ${y}) scale(${size / 24})" fill="${fill}" stroke="${stroke}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${outlineOf(name)}</g>`
