import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const lucide = join(__dirname, '../node_modules/lucide-react-native/dist/esm/icons')

type Outline = [tag: string, attributes: Record<string, string>][]

/** The module itself would load React Native, so only its data are read. */
function readOutline(name: string): Outline {
  const source = readFileSync(join(lucide, `${name}.mjs`), 'utf8')
  const otherName = /export \{ default \} from '\.\/(.+)\.mjs'/.exec(source)?.[1]
  if (otherName) return readOutline(otherName)
  return new Function(`return ${/__iconData = (\{[\s\S]+?\n\});/.exec(source)![1]}.node`)()
}

/** The shapes of an icon of 24 × 24 as SVG. */
export const outlineOf = (name: string): string =>
  readOutline(name)
    .map(([tag, { key: _, ...attributes }]) => {
      const written = Object.entries(attributes).map(([attribute, value]) => `${attribute}="${value}"`)
      return `<${tag} ${written.join(' ')}/>`
    })
    .join('')

/** The icon drawn with a line of two units, `size` wide. */
export const drawnOutline = (name: string, size: number, { stroke = '#000', fill = 'none', x = 0, y = 0 } = {}): string =>
  `<g transform="translate(${x} ${y}) scale(${size / 24})" fill="${fill}" stroke="${stroke}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${outlineOf(name)}</g>`
