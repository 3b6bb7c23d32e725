/** Dorva's colours: coffee browns, the club's green, and warm accents. */
export const colours = {
  white: '#FFFDF8',
  paper: '#FBF5E6',
  cream: '#F1E6CB',
  milk: '#E9D3B0',
  caramel: '#C98F52',
  crust: '#B06F35',
  coffee: '#74492F',
  espresso: '#3B271D',
  sage: '#8CAC56',
  leaf: '#5B7A3A',
  mint: '#CFDDB4',
  gold: '#E3BE5C',
  salmon: '#EEAC96',
  brick: '#C8634A',
  sky: '#BFDAD6',
  petrol: '#3F6F70',
} as const

export type Colour = keyof typeof colours

export const shade = 'rgba(59,39,29,.14)'
export const serif = 'font-family="\'Noto Serif Display\',\'Noto Serif\',Georgia,serif" font-weight="700"'
export const sans = 'font-family="\'Noto Sans\',Arial,sans-serif" font-weight="700"'

/** Places a drawing, which is centred on 0/0, at a position in the picture. */
export const at = (x: number, y: number, size: number, drawing: string, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${drawing}</g>`

export const write = (text: string, x: number, y: number, size: number, fill: string, more = 'text-anchor="middle"') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" ${serif} ${more}>${text}</text>`
