import { icons } from 'lucide'

/** Returns the name of `lucide`'s export: `MapPin` for the icon "map-pin". */
const nameOf = (name: string) => name.replace(/(?:^|-)(\w)/g, (_, first: string) => first.toUpperCase())

/** Returns the shapes of an icon as SVG, on a canvas of 24 × 24. */
const outlineOf = (name: string): string =>
  icons[nameOf(name) as keyof typeof icons]
    .map(([tag, attributes]) => {
      const written = Object.entries(attributes).map(([attribute, value]) => `${attribute}="${value}"`)
      return `<${tag} ${written.join(' ')}/>`
    })
    .join('')

/** Returns an icon as SVG, `size` wide. */
export const drawnOutline = (name: string, size: number, { stroke = '#000', fill = 'none', x = 0, y = 0 } = {}): string =>
  `<g transform="translate(${x} ${y}) scale(${size / 24})" fill="${fill}" stroke="${stroke}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${outlineOf(name)}</g>`
